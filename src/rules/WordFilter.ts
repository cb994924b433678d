/** Masks the words of a list: first where they stand as they are, then where other characters were put in between. */
import { WordIndex } from './WordIndex.ts'

const MASK = '*'
const CHINESE_WORD = /^[\u4e00-\u9fa5]+$/
const LATIN_WORD = /^[A-Za-z]+$/

/** One kind of words, and the characters that may stand between theirs. The mask is always one of those. */
interface Stage {
  words: WordIndex
  gap: RegExp
}

export class WordFilter {
  private readonly all = new WordIndex()
  private readonly mixed = { words: new WordIndex(), gap: /[\s!-/:-@[-`{-~；‘《》？，。、“”：]/ }
  private readonly chinese = { words: new WordIndex(), gap: /[^\u4e00-\u9fa5]/ }
  private readonly latin = { words: new WordIndex(), gap: /[^A-Za-z]/ }

  /** Where two words overlap, the earlier one of the list is masked. */
  constructor(words: string[]) {
    for (const word of words) {
      const stage = CHINESE_WORD.test(word) ? this.chinese : LATIN_WORD.test(word) ? this.latin : this.mixed
      stage.words.add(word)
      this.all.add(word)
    }
  }

  mask(text: string) {
    const plain = this.all.wordsIn(text).reduce((rest, word) => rest.replaceAll(word, MASK.repeat(word.length)), text)
    return [this.mixed, this.chinese, this.latin].reduce(maskAcrossGaps, plain)
  }
}

/** Every round takes a word out of the search text, so the rounds come to an end. */
function maskAcrossGaps(text: string, { words, gap }: Stage) {
  const characters = text.split('')
  const places = characters.map((_, place) => place).filter(place => !gap.test(characters[place]))
  let search = lowerInPlace(places.map(place => characters[place]).join(''))
  for (;;) {
    const [word] = words.wordsIn(search)
    if (!word) return characters.join('')
    const start = search.indexOf(word)
    for (const place of places.splice(start, word.length)) characters[place] = MASK
    search = search.slice(0, start) + search.slice(start + word.length)
  }
}

/** "İ" would become two characters and shift every place behind it, so such a capital stays. */
function lowerInPlace(text: string) {
  return text.replace(/\p{Changes_When_Lowercased}/gu, capital => {
    const lower = capital.toLowerCase()
    return lower.length === capital.length ? lower : capital
  })
}
