/** The plain field types that messages may use, and what they are in TypeScript. */
export const SCALARS: Record<string, string> = {
  int32: 'number',
  uint32: 'number',
  int64: 'number',
  uint64: 'number',
  float: 'number',
  double: 'number',
  bool: 'boolean',
  string: 'string',
  bytes: 'Uint8Array',
}
