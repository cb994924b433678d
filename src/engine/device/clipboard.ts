/** Puts a text on the clipboard and answers whether that worked. Browsers allow it only right after a touch. */
export async function copyText(text: string) {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    // A page that came by plain http, as on a phone in the home network, has no `navigator.clipboard`.
    return copyByCommand(text)
  }
}

/** Copies a text and answers at once whether that worked; also on a page that came by plain http. */
export function copyByCommand(text: string) {
  const field = Object.assign(document.createElement('textarea'), { value: text, readOnly: true })
  field.style.cssText = 'position:fixed;top:0;opacity:0;font-size:16px'
  document.body.append(field)
  field.select()
  field.setSelectionRange(0, text.length)
  const isCopied = document.execCommand('copy')
  field.remove()
  return isCopied
}
