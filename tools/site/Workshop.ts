/** Keeps generated code and assets in step with their sources while the site runs. */
import { Baker } from '../bake/Baker.ts'
import { bakeMany } from '../bake/bakeMany.ts'
import { generateChanged } from '../generate/generateChanged.ts'

export class Workshop {
  baker!: Baker
  private made!: Promise<string>
  private bakesAhead = false

  constructor() {
    this.remake()
  }

  /** Waits for generated code and the list of assets; the text is empty when all went well. */
  mistakes() {
    return this.made
  }

  remake() {
    this.baker?.close()
    this.baker = new Baker()
    this.made = this.make(this.baker, this.made)
    if (this.bakesAhead) this.bakeAhead()
    return this.made
  }

  /** From now on, also bakes what no page has asked for yet. */
  async bakeAhead() {
    const { baker } = this
    this.bakesAhead = true
    await baker.listed
    await bakeMany(baker, Object.keys(baker.catalog), { inBackground: true }).catch(error =>
      console.error(error.message),
    )
  }

  close() {
    this.baker.close()
  }

  private async make(baker: Baker, before?: Promise<unknown>) {
    await before
    const mistakes: string[] = []
    await Promise.all([generateChanged().catch(error => mistakes.push(error.message)), baker.listed])
    const text = [...mistakes, ...(baker.isClosed ? [] : baker.mistakes)].join('\n')
    if (text) console.error(`\n${text}`)
    return text
  }
}
