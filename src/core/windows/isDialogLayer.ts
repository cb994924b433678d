/** Whether a layer is one of the middle ones, which hold the dialogues. */
import { WinStack } from '../Define.ts'

export const isDialogLayer = (layer: WinStack) => layer > WinStack.BottomMax && layer < WinStack.MiddleMax
