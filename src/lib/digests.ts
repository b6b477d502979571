import { sha1 } from '@noble/hashes/legacy.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';

/** Passwords travel in this form only: the Base64 text of their SHA-1 digest. */
export function encryptPassword(text: string) {
  return btoa(String.fromCharCode(...sha1(utf8ToBytes(text))));
}

const SALT_CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

export function generateSalt() {
  return Array.from({ length: 8 }, () => SALT_CHARACTERS[Math.floor(Math.random() * SALT_CHARACTERS.length)]).join('');
}
