/** The sign on land that can be reclaimed. It listens to no touch itself, so that the map can be dragged by it. */
import { BaseUI } from '../ui/BaseUI.ts'

export class AreaSignUI extends BaseUI<number> {}
