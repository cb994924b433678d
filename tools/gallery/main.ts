/** The gallery. `#name` shows one thing, `#beginning` all whose names begin so; `?film` as films, `?bare` alone. */
import { Assets, Camera, Engine } from '../../src/engine/index.ts'
import { element } from './element.ts'
import { isExhibit } from './exhibits.ts'
import { listNames } from './listNames.ts'
import { Sheet } from './Sheet.ts'
import { showExhibit } from './showExhibit.ts'
import { showMap } from './showMap.ts'
import { listScreens, showScreen } from './showScreen.ts'
import { showSounds } from './showSounds.ts'

/**
 * Starts the engine, gathers the names of screens and assets, and shows what the hash of the
 * address names. Each change of the hash runs `follow`, which takes the last thing away with the
 * function that `show` gave for it, then shows the next. `leave` hands that function from run to
 * run; being a promise, it also makes quick changes wait in line.
 */
const [stage, sheet, controls, list] = ['stage', 'sheet', 'controls', 'names'].map(id => document.getElementById(id)!)
const search = document.querySelector('input')!
const options = new URLSearchParams(location.search)
document.body.classList.toggle('bare', options.has('bare'))

await Engine.start(stage)
Camera.background = 0x9ac658
const screens = await listScreens()
const isSound = (path: string) => Assets.catalog[path]?.kind === 'sound'
const isMap = (path: string) => Assets.catalog[path]?.kind === 'tilemap'
const names = [...screens, ...Assets.list('').filter(path => isExhibit(path) || isSound(path) || isMap(path))].sort()

let leave: Promise<(() => void) | undefined> = Promise.resolve(undefined)

/** Gives what takes the thing away again, and the end of its loading. */
async function show(name: string): Promise<[leave: () => void, filled?: Promise<void>]> {
  // The names are sorted, so for an unfinished name the first match decides what kind of thing is
  // shown. Without a match `inside[0]` is undefined and fits no kind.
  const inside = names.filter(other => other.startsWith(name))
  if (screens.includes(name)) return [await showScreen(name, controls)]
  if (screens.includes(inside[0])) return [await showScreen(inside[0], controls)]
  if (isMap(inside[0])) return [await showMap(inside[0], controls)]
  if (isSound(inside[0])) return [showSounds(inside.filter(isSound), sheet)]
  // Only a full name is shown large. A beginning, or a full name with `?film`, goes on to the
  // sheet below.
  if (isExhibit(name) && !options.has('film')) return [await showExhibit(name, controls)]
  if (inside.length === 0) throw new Error(`Nothing is named "${name}".`)
  const pictures = new Sheet(sheet, options.has('film'))
  // An empty sheet would leave the stage in sight.
  sheet.append(element('div', { hidden: true }))
  return [() => pictures.close(), pictures.fill(inside.filter(isExhibit))]
}

async function follow(leaveLast?: () => void) {
  const name = decodeURIComponent(location.hash.slice(1)) || 'tilemap/'
  document.body.dataset.ready = 'no'
  leaveLast?.()
  sheet.replaceChildren()
  controls.replaceChildren()
  stage.classList.toggle('phone', name.startsWith('ui/'))
  // A failure gives an empty array, so `leaveThis` is undefined and the next run has nothing to
  // take away. Without this catch `leave` would stay rejected and later changes of the hash would
  // do nothing.
  const [leaveThis, filled] = await show(name).catch(error => {
    console.error(error)
    sheet.append(element('p', { className: 'mistake' }, error.message))
    return []
  })
  Promise.resolve(filled).then(() => Object.assign(document.body.dataset, { ready: 'yes' }))
  return leaveThis
}

search.oninput = () => listNames(list, names, search.value)
addEventListener('hashchange', () => {
  leave = leave.then(follow)
})
listNames(list, names, '')
leave = follow()
