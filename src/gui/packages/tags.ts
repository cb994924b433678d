/** The class behind each tag of the screen language. */
import { Button } from '../component/Button.ts'
import { ComboBox } from '../component/ComboBox.ts'
import { Component } from '../component/Component.ts'
import { ProgressBar } from '../component/ProgressBar.ts'
import { Slider } from '../component/Slider.ts'
import { List } from '../list/List.ts'
import { ScrollBox } from '../list/ScrollBox.ts'
import { Graph } from '../picture/Graph.ts'
import { Loader } from '../picture/Loader.ts'
import { Picture } from '../picture/Picture.ts'
import { SkeletonLoader } from '../picture/SkeletonLoader.ts'
import { TextInput } from '../text/TextInput.ts'
import { TextView } from '../text/TextView.ts'
import { View } from '../view/View.ts'
import { registerTags } from './create.ts'

// Fills the table from which create.ts takes the class for each element. It runs on import, which
// must come before the first component is created, since a tag without a class cannot be
// constructed. Row, column and stack share one plain class and differ by their rules. A later
// registerLoader replaces the loader entry.
registerTags({
  row: View,
  column: View,
  stack: View,
  scroll: ScrollBox,
  text: TextView,
  image: Picture,
  loader: Loader,
  skeleton: SkeletonLoader,
  graph: Graph,
  list: List,
  input: TextInput,
  component: Component,
  button: Button,
  combo: ComboBox,
  progress: ProgressBar,
  slider: Slider,
})
