/** Breaks Chinese and Latin text into lines, for the compile step and for the game, each with its own way to measure. */
import { hasJoinedSigns, signsOf, wordsOf } from '../../engine/text/signs.ts'
import type { Run } from './parseMarkup.ts'

export interface Line {
  runs: (Run & { width: number })[]
  width: number
}

interface Piece {
  text: string
  width: number
  run: Run
  /** It belongs to the piece before, though it looks different: the full stop behind a coloured word. */
  sticks?: boolean
}

/** Width of some characters in design pixels, at the size of this run. */
export type MeasureRun = (text: string, run: Run) => number

/** Characters that must not begin a line, and characters that must not end one. */
const NOT_FIRST = '，。！？；：、）】》」』”’…·,.!?;:)%]'
const NOT_LAST = '（【《「『“‘(['

/** Words and numbers stay together; every other character, such as a Chinese one, is a piece of its own. */
const PIECE = /[\p{Script=Latin}\p{Script=Greek}\p{Script=Cyrillic}\w.,:/+%'#-]+|./gsu
/** Two of the characters that make numbers and addresses. */
const IN_NUMBER = /^[\w.,:/+%'#-]{2}$/
export function breakLines(runs: Run[], maxWidth: number, measure: MeasureRun): Line[] {
  const lines: Line[] = []
  let line: Line = { runs: [], width: 0 }

  const endLine = () => {
    // Pieces can be a little wider or narrower beside each other.
    for (const run of line.runs) run.width = measure(run.text, run)
    line.width = line.runs.reduce((sum, run) => sum + run.width, 0)
    lines.push(line)
    line = { runs: [], width: 0 }
  }

  /** A piece that no line can hold, such as a long address, is broken anywhere. */
  const fitting = (piece: Piece): Piece | Piece[] =>
    piece.width <= maxWidth + 0.5
      ? piece
      : signsOf(piece.text).map(text => ({ text, width: measure(text, piece.run), run: piece.run }))

  const all = pieces(runs, measure).flatMap(fitting)
  for (const [i, { text, width, run }] of all.entries()) {
    if (text === '\n') {
      endLine()
      continue
    }
    if (line.width > 0 && line.width + width + widthOfTail(all, i) > maxWidth + 0.5) {
      endLine()
      if (text === ' ') continue
    }
    append(line, text, width, run)
  }

  endLine()
  return lines
}

/** Of what sticks to a piece. */
function widthOfTail(all: Piece[], i: number) {
  let width = 0
  while (all[++i]?.sticks) width += all[i].width
  return width
}

function append(line: Line, text: string, width: number, run: Run) {
  const last = line.runs.at(-1)
  const sameLook =
    last &&
    last.color === run.color &&
    last.size === run.size &&
    last.underline === run.underline &&
    last.link === run.link

  if (sameLook) last.text += text
  else line.runs.push({ ...run, text, width })
  line.width += width
}

/** Pieces that may not be torn apart; punctuation sticks to its neighbour. */
function pieces(runs: Run[], measure: MeasureRun) {
  const result: Piece[] = []

  for (const run of runs) {
    for (const text of piecesOf(run.text)) {
      const previous = result.at(-1)
      const sticks =
        previous &&
        previous.text !== '\n' &&
        text !== '\n' &&
        (NOT_FIRST.includes(text) ||
          NOT_LAST.includes(previous.text.at(-1)!) ||
          IN_NUMBER.test(previous.text.at(-1)! + text[0]))

      const width = text === '\n' ? 0 : measure(text, run)
      if (sticks && previous.run === run) {
        previous.text += text
        previous.width += width
      } else {
        result.push({ text, width, run, sticks })
      }
    }
  }
  return result
}

function piecesOf(text: string): string[] {
  if (!hasJoinedSigns(text)) return text.match(PIECE) ?? []
  return wordsOf(text).flatMap(word => (hasJoinedSigns(word) ? word : piecesOf(word)))
}

/** How high a line of text is. Larger letters in it make it higher. */
export const lineHeightOf = (fontSize: number, line?: Line) =>
  Math.round(1.4 * Math.max(fontSize, ...(line?.runs.map(run => run.size ?? 0) ?? [])))
