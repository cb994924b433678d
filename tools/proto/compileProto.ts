/** Turns the texts of the .proto files into the modules that client and server import. */
import { parseProto, readIds } from './readProto.ts'
import { writeDefine, writeDescriptor, writeTypes } from './writeProto.ts'

const HEAD = '// Made from proto/*.proto by `npm run generate`.\n'

/** Takes texts by file name, gives texts by path in the project. */
export function compileProto(sources: Record<string, string>): Record<string, string> {
  const root = parseProto(sources)
  const ids = readIds(root)
  // The lists of ids never travel, so the client needn't load them as classes.
  root.remove(root.get('ProtoDefine')!)
  return {
    'proto/generated/descriptor.ts': HEAD + writeDescriptor(root, ids),
    'proto/generated/Proto.ts': HEAD + writeTypes(root),
    'proto/generated/ProtoDefine.ts': HEAD + writeDefine(ids),
  }
}
