/** These filters are made for speech and would suppress long notes. */
const AS_IT_SOUNDS = { echoCancellation: false, noiseSuppression: false, autoGainControl: false };

/** The browser asks for permission if needed. "missing" means that there is no microphone. */
export async function openMicrophone(): Promise<MediaStream | 'refused' | 'missing'> {
  // Browsers allow recording only on local pages and over secure connections.
  if (!navigator.mediaDevices) return 'refused';
  try {
    return await navigator.mediaDevices.getUserMedia({ audio: AS_IT_SOUNDS });
  } catch (error) {
    return error instanceof DOMException && error.name === 'NotFoundError' ? 'missing' : 'refused';
  }
}
