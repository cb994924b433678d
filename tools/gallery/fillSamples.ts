/** Fills a component with the samples that its file names, as the game would fill it with real data. */
import {
  ComboBox,
  Component,
  List,
  Picture,
  ProgressBar,
  SkeletonLoader,
  TextInput,
  TextView,
  type View,
} from '../../src/gui/index.ts'
import { SAMPLES } from '../screens/generated/SAMPLES.ts'

/** Rows shown so far, by kind: a second list with the same rows goes on with the next samples. */
type Rows = Record<string, number>

/** `use` counts the uses of a component, so that the rows of a list differ. */
export function fillSamples(component: Component, use = 0, isEmbedded = false) {
  const rows: Rows = {}
  for (const [member, values] of Object.entries(SAMPLES[component.address])) {
    const isGiven = isEmbedded && (member === 'title' || member === 'icon') && component[member] !== ''
    const element = component.child(member)
    const value = values[use % values.length]

    if (element instanceof ComboBox) element.choices = values
    else if (!element) component.controller(member)?.select(value)
    else if (!isGiven) show(element, value, rows)
  }
  fillEmbedded(component, use)
}

function show(element: View, value: string, rows: Rows) {
  if (element instanceof TextView || element instanceof TextInput) element.text = value
  else if (element instanceof Picture || element instanceof SkeletonLoader) element.url = value
  else if (element instanceof ProgressBar) element.value = Number(value)
  else if (element instanceof List) {
    const { kinds } = element
    const first = rows[kinds[0]] ?? 0
    element.kindOf = index => kinds[index % kinds.length]
    element.renderItem = (index, item) => fillSamples(item, first + index)
    element.numItems = Number(value)
    rows[kinds[0]] = first + element.numItems
  }
}

function fillEmbedded(parent: View['items'][number], use: number) {
  for (const [index, child] of parent.items.entries()) {
    if (child instanceof Component) fillSamples(child, use + index, true)
    else fillEmbedded(child, use + index)
  }
}
