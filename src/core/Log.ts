/** The log: five levels that go to the console and, inside an app, to the native side too. */
import { nativeLog } from './log/nativeLog.ts'
import { summarize } from './log/summarize.ts'

type Write = (...values: unknown[]) => void

/** A console keeps every object that it was given alive, so a player's console gets texts only. */
const printable = (values: unknown[]) => (import.meta.env.PROD ? values.map(summarize) : values)

function level(method: 'log' | 'info' | 'debug' | 'warn' | 'error', forward?: (values: unknown[]) => void): Write {
  if (!forward) return (...values) => console[method](...printable(values))
  const print = console[method].bind(console)
  // The engine and the libraries write to the console directly, and the app wants their lines as well.
  console[method] = (...values: unknown[]) => {
    print(...printable(values))
    forward(values)
  }
  return console[method]
}

export const Log = {
  log: level('log', nativeLog('log.v')),
  i: level('info', nativeLog('log.i')),
  d: level('debug', nativeLog('log.d')),
  w: level('warn', nativeLog('log.w')),
  /** With an exception as its first value, an app sends a crash report. */
  e: level('error', nativeLog('log.e')),
}
