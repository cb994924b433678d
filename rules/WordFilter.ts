/** Masks the words of a list: first where they stand as they are, then where other characters were put in between. */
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

/** Finds the words of a long list in a text, at a cost that follows the text and not the list. */
class WordIndex {
  /** Each word's place in the list. */
  private readonly ranks = new Map<string, number>()
  /** By first character, the lengths worth looking up: far quicker to build than a tree of letters. */
  private readonly lengths = new Map<number, number[]>()

  add(word: string) {
    if (this.ranks.has(word)) return
    this.ranks.set(word, this.ranks.size)
    const lengths = this.lengths.get(word.charCodeAt(0))
    if (!lengths) this.lengths.set(word.charCodeAt(0), [word.length])
    else if (!lengths.includes(word.length)) lengths.push(word.length)
  }

  /** The words that occur in the text, each once, in the order of the list. */
  wordsIn(text: string) {
    const found = new Set<string>()
    for (let start = 0; start < text.length; start++) {
      for (const length of this.lengths.get(text.charCodeAt(start)) ?? []) {
        const piece = text.slice(start, start + length)
        if (this.ranks.has(piece)) found.add(piece)
      }
    }
    return [...found].sort((a, b) => this.ranks.get(a)! - this.ranks.get(b)!)
  }
}
