/** Splits a notice into the blocks that are the rows of its list. */
import { CommonText } from '../../core/CommonText.ts'

interface NoticeBlock {
  /** It begins with a line that holds a link. */
  link: boolean
  txt: string
}

const FULL_BLOCK = 100
const SHORT_LINE = 50
/** A row is drawn whole, so one endless line could use up a phone's memory. */
const LONGEST = { line: 5000, notice: 100_000 }

export function splitNotice(text: string) {
  const blocks: NoticeBlock[] = []
  for (const line of shorten(text).split('\n')) {
    const link = line.includes('[url=')
    const last = blocks.at(-1)
    if (!link && last && hasRoom(last, line)) last.txt += `\n${line}`
    else blocks.push({ link, txt: line })
  }
  return blocks
}

function hasRoom({ txt }: NoticeBlock, line: string) {
  return txt.length < FULL_BLOCK && (txt.length + line.length <= FULL_BLOCK || line.length < SHORT_LINE)
}

function shorten(text: string) {
  const cut = (part: string, longest: number) =>
    part.length > longest ? `${part.slice(0, longest)}\n${CommonText.Option.noticeTooLong}` : part
  return cut(text, LONGEST.notice)
    .split('\n')
    .map(line => cut(line, LONGEST.line))
    .join('\n')
}
