/** A message as its sender writes it: whatever is left out travels as 0, "", an empty list or null. */
export type Draft<Message> = Message extends Uint8Array
  ? Message
  : Message extends readonly (infer Element)[]
    ? readonly Draft<Element>[]
    : Message extends object
      ? { [Field in keyof Message]?: Draft<Message[Field]> }
      : Message
