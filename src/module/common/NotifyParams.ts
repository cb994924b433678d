/** What a question or notice is opened with. It shows as many buttons as there are of `sure` and `cancle`. */
export interface NotifyParams {
  title?: string
  /** Plain text, no markup; each line is a paragraph. */
  content: string
  /** The actions run once the window has hidden, so they may open the next one. */
  sure?: () => void
  /** Only together with `sure`: a single button is the confirm button. */
  cancle?: () => void
  /** Whenever it hides without a button: a tap outside, its layer closed, another window of its layer over it. */
  close?: () => void
  /** Whether a tap outside closes it; usually yes. */
  blank?: boolean
  sureStr?: string
  cancelStr?: string
  align?: 'left' | 'center' | 'right'
  fontSize?: number
}
