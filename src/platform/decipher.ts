/** Deciphers Base64 text with AES-128-CBC; the key's 16 characters are the initialisation vector too. */
export async function decipher(text: string, keyText: string) {
  // The library calls native code while it loads, so it loads with the first picture.
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  const library: typeof import('react-native-quick-crypto') = require('react-native-quick-crypto');
  // These two conversions are native; other ways from text to bytes go byte by byte in JavaScript.
  const { subtle, stringToBuffer, bufferToString } = library;

  const iv = stringToBuffer(keyText, 'utf8');
  const key = await subtle.importKey('raw', iv, 'AES-CBC', false, ['decrypt']);
  const plain = await subtle.decrypt({ name: 'AES-CBC', iv }, key, stringToBuffer(text, 'base64'));
  return bufferToString(plain, 'utf8');
}
