/** Pictures for the phone's gallery. The libraries load when the first picture is saved. */

export type KeptPicture = { name: string; address: string; discard(): void };

/** Gets a picture, from a data address or from the web, into the app's cache. */
export async function keepPicture(source: string, name: string): Promise<KeptPicture> {
  const { File, Paths } = await import('expo-file-system');
  const file = new File(Paths.cache, name);
  if (source.startsWith('data:')) file.write(source.slice(source.indexOf(',') + 1), { encoding: 'base64' });
  else await File.downloadFileAsync(source, file);
  return { name, address: file.uri, discard: () => file.delete() };
}

/** Puts a copy into the gallery, or into an album of that name, which it creates at need. */
export async function addToGallery({ address }: KeptPicture, album?: string) {
  const { Album, Asset } = await import('expo-media-library');
  await (album ? Album.create(album, [address]) : Asset.create(address));
}
