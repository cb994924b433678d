/** Where the words and signs of a text end. Chinese and Latin texts need no help; the browser knows all others, but is slow. */

/** Marks, joiners, emoji, and the scripts of Asia and Africa: what they look like together is not the sum of them. */
const JOINING = /[\p{M}\p{Cf}\p{Emoji_Presentation}\u0590-\u1cff\ua800-\ud7ff\u{10800}-\u{1efff}]/u
const [WORDS, SIGNS] = (['word', 'grapheme'] as const).map(granularity => new Intl.Segmenter('zh', { granularity }))

/** Without them, each character is a sign with a width of its own, no higher than its line. */
export const hasJoinedSigns = (text: string) => JOINING.test(text)

/** What a reader takes for one character. */
export const signsOf = (text: string) => (hasJoinedSigns(text) ? segments(text, SIGNS) : [...text])

export const wordsOf = (text: string) => segments(text, WORDS)

const segments = (text: string, segmenter: Intl.Segmenter) =>
  Array.from(segmenter.segment(text), ({ segment }) => segment)
