/** Texts by key that outlast the page. Where the browser's storage is full or forbidden, they last as long as the page. */
class KeyValueStorage {
  /** What the browser has refused. */
  private readonly unsaved = new Map<string, string>()

  get(key: string) {
    try {
      return this.unsaved.get(key) ?? localStorage.getItem(key) ?? undefined
    } catch {
      return undefined
    }
  }

  /** False if the text will be gone with the page. */
  set(key: string, text: string) {
    try {
      localStorage.setItem(key, text)
      this.unsaved.delete(key)
      return true
    } catch {
      this.unsaved.set(key, text)
      return false
    }
  }
}

export const Storage = new KeyValueStorage()
