/**
 * Fetches the picked address and wraps its bytes in a named, typed `File`.
 */
type LocalFile = { uri: string; type: string; fileName: string };

export const filePart = async ({ uri, type, fileName }: LocalFile): Promise<Blob> =>
  new File([await (await fetch(uri)).blob()], fileName, { type });
