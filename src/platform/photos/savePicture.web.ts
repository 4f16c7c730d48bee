import { randomUuid } from '../device/randomUuid';

/** A browser has no photo library, so the picture is saved as a download. */
export async function savePicture(address: string): Promise<boolean> {
  const response = await fetch(address);
  if (!response.ok) throw new Error(`The picture could not be loaded: ${response.status}`);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(await response.blob());
  link.download = `${randomUuid()}.png`;
  link.click();
  URL.revokeObjectURL(link.href);
  return true;
}
