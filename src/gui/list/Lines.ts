/** Where the lines of a list begin. Sizes are guesses at first and are corrected when a line has been seen. */

/** The size of a line whose item is invisible: it takes no room, and no gap either. */
export const FOLDED = -1

export interface Spacing {
  gap: number
  before: number
  after: number
}

export class Lines {
  private sizes: number[] = []
  private spacing: Spacing = { gap: 0, before: 0, after: 0 }
  private readonly starts: number[] = []
  private firstWrong = 0

  get count() {
    return this.sizes.length
  }

  get total() {
    const { gap, before, after } = this.spacing
    return Math.max(before, this.startOf(this.count) - gap) + after
  }

  /** Known sizes stay, so that a list does not jump when it grows. Folded lines have to be looked at again. */
  reset(count: number, guess: number, spacing: Spacing) {
    this.sizes = Array.from({ length: count }, (_, line) => (this.sizes[line] >= 0 ? this.sizes[line] : guess))
    this.spacing = spacing
    this.firstWrong = 0
  }

  /** Says how large a line really is; returns how far that moves the lines after it. */
  correct(line: number, size: number) {
    const difference = this.roomFor(size) - this.roomFor(this.sizes[line])
    if (size !== this.sizes[line]) this.firstWrong = Math.min(this.firstWrong, line + 1)
    this.sizes[line] = size
    return difference
  }

  startOf(line: number) {
    for (let next = this.firstWrong; next <= this.count; next++) {
      this.starts[next] = next === 0 ? this.spacing.before : this.starts[next - 1] + this.roomFor(this.sizes[next - 1])
    }
    this.firstWrong = this.count + 1
    return this.starts[Math.min(Math.max(0, line), this.count)]
  }

  /** The line at a position, by halving. */
  at(position: number) {
    let low = 0
    let high = this.count - 1
    while (low < high) {
      const middle = (low + high + 1) >> 1
      if (this.startOf(middle) <= position) low = middle
      else high = middle - 1
    }
    return low
  }

  private roomFor(size: number) {
    return size === FOLDED ? 0 : size + this.spacing.gap
  }
}
