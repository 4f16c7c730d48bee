/** Music as it sounds: what cleans up speech would swallow long notes. */
const AS_IT_SOUNDS = { echoCancellation: false, noiseSuppression: false, autoGainControl: false };

/** The browser asks the person where that isn't settled; "missing" when there is nothing to record with. */
export async function openMicrophone(): Promise<MediaStream | 'refused' | 'missing'> {
  // only pages from this machine or over a secure connection may record
  if (!navigator.mediaDevices) return 'refused';
  try {
    return await navigator.mediaDevices.getUserMedia({ audio: AS_IT_SOUNDS });
  } catch (error) {
    return error instanceof DOMException && error.name === 'NotFoundError' ? 'missing' : 'refused';
  }
}
