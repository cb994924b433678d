/** Reads JSON whose texts hold unescaped quotes, as native services put them into messages; else an empty record. */
import { Log } from '../Log.ts'

const RECORD_OR_LIST = /^(\{.*\}|\[.*\])$/
const TEXT_MEMBER = /("\w+":")(.*?)(?="(?:,"|\}))/g

export function parseLeniently(payload: string): unknown {
  if (!RECORD_OR_LIST.test(payload)) return {}
  try {
    return JSON.parse(payload.replace(TEXT_MEMBER, (_, name: string, value: string) => name + dropBareQuotes(value)))
  } catch (error) {
    Log.e(error)
    return {}
  }
}

const dropBareQuotes = (text: string) => text.replace(/(\\.)|"/g, '$1')
