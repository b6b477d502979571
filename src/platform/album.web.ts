import type { KeptPicture } from './album';

/** How long a browser may take to read what it downloads from the page. */
const READING = 60_000;

export async function keepPicture(source: string, name: string): Promise<KeptPicture> {
  const answer = await fetch(source);
  if (!answer.ok) throw new Error(`Status ${answer.status}`);
  const address = URL.createObjectURL(await answer.blob());
  return { name, address, discard: () => setTimeout(() => URL.revokeObjectURL(address), READING) };
}

/** A browser's gallery is its folder of downloads. */
export async function addToGallery({ name, address }: KeptPicture) {
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
}
