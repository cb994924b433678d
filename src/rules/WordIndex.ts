/** Finds the words of a long list in a text, at a cost that follows the text and not the list. */
export class WordIndex {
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
