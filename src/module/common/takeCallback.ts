/** For windows that answer their opener once: whoever asks a second time gets nothing. */
export function takeCallback<Callback>(params: { callback?: Callback }) {
  const { callback } = params
  params.callback = undefined
  return callback
}
