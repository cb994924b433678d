/** What a window waits for before its `doInit`: the package of its content, and the view classes that it needs. */
import { Packages, type WindowSource } from '../../gui/index.ts'
import { partsOf } from '../../gui/shared/addresses.ts'
import { Log } from '../Log.ts'
import { ResManager } from '../ResManager.ts'
import { PackageViews } from './PackageViews.ts'

export class PackageSource implements WindowSource {
  loaded = false
  /** The package has failed to load. The window goes on without it. */
  isMissing = false

  /** `giveUp` is called if the classes fail: rows and panels would be made without their behaviour. */
  constructor(
    readonly fileName: string,
    private readonly giveUp: () => void,
    private readonly withWidgets = true,
  ) {}

  load(done: () => void) {
    const finish = () => {
      this.loaded = true
      done()
    }
    ResManager.loadPackage(this.fileName, () => {
      const [name] = partsOf(Packages.resolve(this.fileName))
      this.isMissing = !Packages.get(name)
      const awaited = PackageViews.missingFor(name, this.withWidgets)
      if (awaited.length === 0) return finish()
      Promise.all(awaited.map(code => code.load())).then(finish, error => {
        Log.e(`The view classes for ${this.fileName} could not be loaded:`, error)
        this.giveUp()
      })
    })
  }
}
