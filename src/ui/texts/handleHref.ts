import { openAddress } from '@/platform/links/openAddress';

const SCHEME = /^([a-z][a-z\d+.-]*):/i;
const HOST_WITH_PORT = /^[\w-]+(\.[\w-]+)*:\d{1,5}([/?#]|$)/;

/**
 * Turns text that anybody may have written into an address that is safe to open: a web address, or one with a scheme
 * that the caller allows.
 */
export function toSafeAddress(text: string, schemes: readonly string[] = []): string | undefined {
  const address = text.trim();
  if (address === '') return undefined;
  const scheme = HOST_WITH_PORT.test(address) ? undefined : SCHEME.exec(address)?.[1]?.toLowerCase();
  if (scheme === undefined) return `https://${address}`;
  if (schemes.includes(scheme)) return address;
  return /^https?:\/\//i.test(address) ? address : undefined;
}

/** Opens an address outside the app. Without a scheme it is treated as a web address. */
export function handleHref(text?: string, schemes?: readonly string[]): void {
  const address = text && toSafeAddress(text, schemes);
  if (address) openAddress(address).catch(() => {});
}
