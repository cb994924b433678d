/** Enciphers texts with AES-256-GCM under a pass phrase. The browser's own cipher is asynchronous and needs HTTPS. */
import { gcm } from '@noble/ciphers/aes.js'
import { sha256 } from '@noble/hashes/sha2.js'

const NONCE_BYTES = 12

export class Cipher {
  private derivedKey?: Uint8Array

  constructor(private readonly passPhrase: string) {}

  /** Base64 of a fresh nonce and the enciphered bytes. */
  encrypt(text: string) {
    const nonce = crypto.getRandomValues(new Uint8Array(NONCE_BYTES))
    const sealed = gcm(this.key, nonce).encrypt(new TextEncoder().encode(text))
    return btoa(asCharacters(nonce) + asCharacters(sealed))
  }

  /** Throws if the text was changed, or enciphered under another pass phrase. */
  decrypt(text: string) {
    const bytes = Uint8Array.from(atob(text), character => character.charCodeAt(0))
    const opened = gcm(this.key, bytes.slice(0, NONCE_BYTES)).decrypt(bytes.slice(NONCE_BYTES))
    return new TextDecoder().decode(opened)
  }

  /** One hash: stretching would only slow the start, as the phrase is no secret from whoever has the page. */
  private get key() {
    this.derivedKey ??= sha256(new TextEncoder().encode(this.passPhrase))
    return this.derivedKey
  }
}

const asCharacters = (bytes: Uint8Array) => Array.from(bytes, byte => String.fromCharCode(byte)).join('')
