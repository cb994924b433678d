/** The only source of chance for the game's rules, so that tests can seed it. */
export class Dice {
  /** `next` gives numbers from 0 up to but not including 1. */
  constructor(readonly next: () => number) {}

  /** Both ends can come. */
  between(least: number, most: number): number {
    return least + Math.floor(this.next() * (most - least + 1))
  }

  /** Weights are whole numbers; without `weightOf` all have the same chance. Throws when nothing can be drawn. */
  pick<Choice>(choices: readonly Choice[], weightOf: (choice: Choice) => number = () => 1): Choice {
    let rest = this.between(
      1,
      choices.reduce((sum, choice) => sum + weightOf(choice), 0),
    )
    for (const choice of choices) {
      rest -= weightOf(choice)
      if (rest <= 0) return choice
    }
    throw new Error('There is nothing to draw')
  }
}
