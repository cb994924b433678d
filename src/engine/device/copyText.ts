/** Puts a text on the clipboard and answers whether that worked. Browsers allow it only right after a touch. */
import { copyByCommand } from './copyByCommand.ts'

export async function copyText(text: string) {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    // A page that came by plain http, as on a phone in the home network, has no `navigator.clipboard`.
    return copyByCommand(text)
  }
}
