type LocalFile = { uri: string; type: string; fileName: string };

/** A file as a form takes it: the phone reads it from its place while it is sent. */
export const filePart = async ({ uri, type, fileName }: LocalFile) =>
  ({ uri, type, name: fileName }) as unknown as Blob;
