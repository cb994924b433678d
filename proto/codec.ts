/** What reads and writes messages, with the library that it takes: in one piece, which the client loads by itself. */
export { decodeRecord } from './decodeRecord.ts'
export { findMistake } from './findMistake.ts'
export { messageClass } from './messageClass.ts'
