const keys = new Map<string, Promise<CryptoKey>>();

/** Deciphers Base64 text with AES-128-CBC; the key's 16 characters are the initialisation vector too. */
export async function decipher(text: string, keyText: string) {
  const iv = new TextEncoder().encode(keyText);
  const plain = await crypto.subtle.decrypt({ name: 'AES-CBC', iv }, await keyOf(keyText, iv), bytesOf(text));
  return new TextDecoder().decode(plain);
}

function keyOf(keyText: string, bytes: Uint8Array<ArrayBuffer>) {
  const key = keys.get(keyText) ?? crypto.subtle.importKey('raw', bytes, 'AES-CBC', false, ['decrypt']);
  keys.set(keyText, key);
  return key;
}

/** A plain loop: `Uint8Array.from` with a function takes ten times as long. */
function bytesOf(base64: string) {
  const text = atob(base64);
  const bytes = new Uint8Array(text.length);
  for (let index = 0; index < text.length; index++) bytes[index] = text.charCodeAt(index);
  return bytes;
}
