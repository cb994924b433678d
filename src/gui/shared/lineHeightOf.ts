/** How high a line of text is. */
import type { Line } from './breakLines.ts'

/** Larger letters in the line make it higher. */
export const lineHeightOf = (fontSize: number, line?: Line) =>
  Math.round(1.4 * Math.max(fontSize, ...(line?.runs.map(run => run.size ?? 0) ?? [])))
