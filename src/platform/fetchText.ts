/**
 * Sends one request and reads its whole body as text; the abort timer covers both steps, and an
 * HTTP error status resolves instead of throwing.
 */
export async function fetchText(
  address: string,
  request: { method?: string; headers?: Record<string, string>; body?: string | Uint8Array<ArrayBuffer> },
  timeoutMs = 10_000,
): Promise<{ status: number; body: string }> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeoutMs);
  try {
    const response = await fetch(address, { ...request, signal: abort.signal });
    return { status: response.status, body: await response.text() };
  } finally {
    clearTimeout(timer);
  }
}
