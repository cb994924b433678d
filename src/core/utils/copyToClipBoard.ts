/** Copies a text and answers at once whether that worked. Browsers allow it only right after a touch. */
import { copyByCommand } from '../../engine/index.ts'
import { Log } from '../Log.ts'

export function copyToClipBoard(text: string) {
  const isCopied = copyByCommand(text)
  if (!isCopied) Log.w('复制失败！')
  return isCopied
}
