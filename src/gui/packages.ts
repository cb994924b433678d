/** Loads packages and creates what is in them by name. */

import { arrangeView } from './arranging.ts'
import type { Component } from './Component.ts'
import { loadAtlas } from './pictures.ts'
import type { ComponentData, ElementData, PackageData, StylesData } from './shared/data.ts'
import { setStyles } from './textStyles.ts'
import type { View } from './View.ts'

type ComponentClass = new () => Component

const components = new Map<string, ComponentData>()
const loaded = new Set<string>()
const kinds = new Map<string, new () => View>()
const ownClasses = new Map<string, ComponentClass>()

/** For code that counts what is in use: called after every creation and every destruction, embedded ones included. */
export const hooks: { created?: (component: Component) => void; destroyed?: (component: Component) => void } = {}

/** Folder of the compile step's files. */
const FOLDER = 'ui'

/** Once, before the first package. */
export async function loadStyles() {
  setStyles(await fetchJson<StylesData>(`${FOLDER}/styles.json`))
}

export async function loadPackage(name: string) {
  if (loaded.has(name)) return
  const data = await fetchJson<PackageData>(`${FOLDER}/${name}.json`)
  if (data.hasPictures) await loadAtlas(name, FOLDER)

  for (const component in data.components) components.set(`${name}/${component}`, data.components[component])
  loaded.add(name)
}

export const isPackageLoaded = (name: string) => loaded.has(name)

async function fetchJson<T>(path: string): Promise<T> {
  const response = await fetch(path)
  if (!response.ok) throw new Error(`${path}: ${response.status}`)
  return response.json()
}

/** The class behind a tag of the screen language. */
export function registerKind(tag: string, type: new () => View) {
  kinds.set(tag, type)
}

/** From now on every instance of this component is made with this class, also inside lists and other components. */
export function register(type: ComponentClass & { URL: string }) {
  ownClasses.set(addressOf(type.URL), type)
}

/** "ui://Common/NotifyWin" → a finished, arranged component. */
export function create<T extends Component = Component>(url: string): T {
  const component = build(addressOf(url))
  arrangeView(component)
  return component as T
}

export const createByName = (pack: string, name: string) => create(`ui://${pack}/${name}`)

export const componentData = (url: string) => components.get(addressOf(url))

/** One element of a component; only `Component` calls this. */
export function createElement(data: ElementData): View {
  if (data.is.includes('/')) return build(data.is, data.pick)

  const Kind = kinds.get(data.is)
  if (!Kind) throw new Error(`There is no element <${data.is}>`)
  return new Kind()
}

function build(address: string, pick?: Record<string, number>) {
  const data = components.get(address)
  if (!data) throw new Error(`There is no component "${address}"; is its package loaded?`)

  const Kind = ownClasses.get(address) ?? (kinds.get(data.is) as ComponentClass)
  const component = new Kind()
  component.build(address, data, pick)
  component.on('destroyed', () => hooks.destroyed?.(component))
  hooks.created?.(component)
  return component
}

const addressOf = (url: string) => url.replace('ui://', '')
