/** Collects what is wrong, with the place in the file, so that one run shows everything. */
export interface Place {
  file: string
  line: number
  column: number
}

export class Problems {
  private readonly list: { place: Place; message: string; where: string }[] = []

  /** `where` is a detail, such as the page: the same problem is reported only for the first one. */
  add(place: Place, message: string, where = '') {
    const known = this.list.some(
      p => p.message === message && p.place.file === place.file && p.place.line === place.line,
    )
    if (!known) this.list.push({ place, message, where })
  }

  /** "unknown picture "pannel"; did you mean "panel"?" */
  unknown(place: Place, what: string, word: string, known: Iterable<string>) {
    const names = [...known]
    const near = closest(word, names)
    const choice = names.length > 0 && names.length <= 12 ? `; known: ${names.join(', ')}` : ''
    this.add(place, `unknown ${what} "${word}"${near ? `; did you mean "${near}"?` : choice}`)
  }

  /** Throws all that has been found as one error, a line each. */
  throwIfAny() {
    if (this.list.length === 0) return
    const lines = this.list
      .toSorted((a, b) => a.place.file.localeCompare(b.place.file) || a.place.line - b.place.line)
      .map(({ place, message, where }) => `${place.file}:${place.line}:${place.column} ${message}${where}`)
    throw new Error(lines.join('\n'))
  }
}

function closest(word: string, names: string[]) {
  const scored = names.map(name => ({ name, distance: editDistance(word.toLowerCase(), name.toLowerCase()) }))
  const [best] = scored.sort((a, b) => a.distance - b.distance)
  return best && best.distance <= Math.max(1, word.length / 3) ? best.name : undefined
}

/** How many letters are missing, wrong or swapped. */
function editDistance(a: string, b: string) {
  const rows = [Array.from({ length: b.length + 1 }, (_, j) => j)]

  for (let i = 1; i <= a.length; i++) {
    rows[i] = [i]
    for (let j = 1; j <= b.length; j++) {
      const wrong = a[i - 1] === b[j - 1] ? 0 : 1
      const swapped = i > 1 && j > 1 && a[i - 1] === b[j - 2] && a[i - 2] === b[j - 1]
      rows[i][j] = Math.min(
        rows[i - 1][j] + 1,
        rows[i][j - 1] + 1,
        rows[i - 1][j - 1] + wrong,
        swapped ? rows[i - 2][j - 2] + 1 : Infinity,
      )
    }
  }
  return rows[a.length][b.length]
}
