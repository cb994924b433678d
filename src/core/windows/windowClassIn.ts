/** The class of a window in its module: the export of that name, or else the only window class. */
import { BaseWindow } from '../BaseWindow.ts'
import type { WindowClass } from './WinInfo.ts'

export function windowClassIn(module: object, name: string): WindowClass {
  const classes = Object.entries(module).filter(([, exported]) => exported?.prototype instanceof BaseWindow)
  const found = classes.length === 1 ? classes[0] : classes.find(([exportedAs]) => exportedAs === name)
  if (!found) throw new Error(`The module must export one window class, or one named ${name}`)
  return found[1]
}
