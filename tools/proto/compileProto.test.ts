/** What the generator says about mistakes in the .proto files. */
import { expect, test } from 'vitest'
import { compileProto } from './compileProto.ts'

/**
 * Builds three small .proto files around the given fragments and compiles them. The defaults are
 * free of mistakes, so a case changes only the part it is about. The fragments stand on the second
 * line of their file, which is where a syntax error has to be reported.
 */
function compile({ fields = '', requests = '.Mail.Ask Read = 10;', replies = '.Mail.Ask Read = 11;', pushes = '' }) {
  const file = (name: string, text: string) => [`${name}.proto`, `syntax = "proto3"; package ${name};\n${text}`]
  const lists = `message Requests { ${requests} } message Replies { ${replies} } message Pushes { ${pushes} }`
  // `Mail` doesn't import `Common`, so `Common.Item` exists and is still a mistake there.
  const files = [
    file('Common', 'message Item {}'),
    file('Mail', `message Ask { ${fields} }`),
    file('ProtoDefine', `import "Mail.proto"; ${lists} message Unused {}`),
  ]
  return compileProto(Object.fromEntries(files))
}

// A reply's id is its request's plus one: `Read` with 10 needs reply 11, so a reply 12 is reported
// from both sides.
test.each([
  [{ fields: 'int32 id = ;' }, /Mail.proto: .*line 2/],
  [{ fields: 'Letter letter = 1;' }, 'Mail.proto: Ask.letter: no type Letter'],
  [{ fields: 'Common.Item item = 1;' }, 'Ask.item: import "Common.proto"'],
  [{ fields: 'map<int32, int32> counts = 1;' }, 'Ask.counts: no map'],
  [{ replies: '.Mail.Ask Read = 12;' }, /Read: no reply 11\n.*Read: no request 11/],
  [{ pushes: '.Mail.Ask Added = 10;' }, 'Added: 10 is the id of Read'],
  [{ pushes: '.Mail.Ask Added = 70000;' }, '16 bits'],
])('%j is a mistake', (sources, message) => {
  expect(() => compile(sources)).toThrow(message)
})

test('a request that a push answers has no reply id', () => {
  const define = compile({ replies: '', pushes: '.Mail.Ask Read = 11;' })['proto/generated/ProtoDefine.ts']
  expect(define).toContain('ProtoIdMap = {\n}')
})
