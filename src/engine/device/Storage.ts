/** Texts by key that outlast the page. Where the browser's storage is full or forbidden, they last as long as the page. */
class KeyValueStorage {
  /** What the browser has refused; `undefined` is a removal. */
  private readonly unsaved = new Map<string, string | undefined>()

  get(key: string) {
    if (this.unsaved.has(key)) return this.unsaved.get(key)
    try {
      return localStorage.getItem(key) ?? undefined
    } catch {
      return undefined
    }
  }

  /** False if the text will be gone with the page. */
  set(key: string, text: string) {
    return this.write(key, text)
  }

  remove(key: string) {
    return this.write(key, undefined)
  }

  private write(key: string, text: string | undefined) {
    try {
      if (text === undefined) localStorage.removeItem(key)
      else localStorage.setItem(key, text)
      this.unsaved.delete(key)
      return true
    } catch {
      this.unsaved.set(key, text)
      return false
    }
  }
}

export const Storage = new KeyValueStorage()
