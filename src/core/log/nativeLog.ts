/** The way of one log level to the app's native side; nothing if the app has no handler for it. */
import { Native } from '../../native/Native.ts'
import type { HandlerName } from '../../native/NativeNames.ts'

export function nativeLog(handler: HandlerName & `log.${string}`) {
  if (!Native.hasHandler(handler)) return undefined
  const reportsCrashes = handler === 'log.e' && Native.hasHandler('bugly.exception')
  return (values: unknown[]) => {
    const [first] = values
    if (reportsCrashes && first instanceof Error) Native.doHandler('bugly.exception', crashReport(first))
    else Native.doHandler(handler, values.map(asText).join(''))
  }
}

function crashReport({ message = '', stack = '' }: Error) {
  return JSON.stringify({ name: `JS ERROR: ${message}`, message, stack })
}

/** An object without a prototype has no text, and logging it must not fail. */
function asText(value: unknown) {
  try {
    return String(value)
  } catch {
    return '[object]'
  }
}
