/** Records as enciphered JSON in the device's storage. Nothing here throws, and each fault is logged once. */
import { Storage } from '../../engine/device/Storage.ts'
import { Cipher } from '../../third/Cipher.ts'
import { Log } from '../Log.ts'

/** It ships with the page, so it keeps off curious eyes and no more. With another, stored records are unreadable. */
const PASS_PHRASE: string = import.meta.env.VITE_RECORD_PASS_PHRASE || 'village_key'

class EncipheredStorage {
  private readonly cipher = new Cipher(PASS_PHRASE)
  /** By key: the damaged text that has been logged. */
  private readonly damaged = new Map<string, string>()
  private hasWarned = false

  has(key: string) {
    return Boolean(Storage.get(key))
  }

  /** Nothing if the key is empty or damaged. */
  read(key: string): object | undefined {
    const text = Storage.get(key)
    if (!text) return undefined
    try {
      const record: unknown = JSON.parse(this.cipher.decrypt(text))
      return typeof record === 'object' && record !== null ? record : undefined
    } catch (error) {
      // A syntax error quotes the deciphered text, which is private.
      const reason = error instanceof SyntaxError ? error.name : error
      if (this.damaged.get(key) !== text) Log.e(`解析本地数据报错,str is ${text}, error is ${reason}`)
      this.damaged.set(key, text)
      return undefined
    }
  }

  write(key: string, record: object) {
    this.put(key, this.cipher.encrypt(JSON.stringify(record)))
  }

  copy(from: string, to: string) {
    this.put(to, Storage.get(from) ?? '')
  }

  remove(key: string) {
    this.damaged.delete(key)
    Storage.remove(key)
  }

  private put(key: string, text: string) {
    this.damaged.delete(key)
    if (Storage.set(key, text) || this.hasWarned) return
    this.hasWarned = true
    Log.w('The storage of this browser is full or forbidden: new settings last only as long as the page.')
  }
}

export const Vault = new EncipheredStorage()
