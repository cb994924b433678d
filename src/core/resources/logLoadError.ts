/** Logs why something could not be loaded, in one line. */
import { Log } from '../Log.ts'

export function logLoadError({ name, message }: Error) {
  Log.e(`${name}:${message}`)
}
