import { BinaryReader, BinaryWriter, WireType } from '@bufbuild/protobuf/wire'

interface Field<Value> {
  no: number
  wireType: WireType
  isRepeated?: boolean
  write(writer: BinaryWriter, value: Value): void
  read(reader: BinaryReader): Value
}

// biome-ignore lint/suspicious/noExplicitAny: each field has a type of its own
type Fields = Record<string, Field<any>>

type Content<Message extends Fields> = {
  [Name in keyof Message]?: Message[Name] extends { isRepeated: true }
    ? ReturnType<Message[Name]['read']>[]
    : ReturnType<Message[Name]['read']>
}

export interface ProtoMessage<Value> {
  /** Fails with an error that names the field whose value does not fit. */
  encode(value: Value): Uint8Array<ArrayBuffer>
  /** Fields that are not on the wire are absent from the result; unknown ones are skipped. */
  decode(bytes: Uint8Array): Value
}

/** What a message holds: `Content` of `protoMessage`. */
export type ValueOf<Message> = Message extends ProtoMessage<infer Value> ? Value : never

export const int32 = (no: number): Field<number> => ({
  no,
  wireType: WireType.Varint,
  write: (writer, value) => writer.int32(value),
  read: (reader) => reader.int32(),
})

/** A bigint, since a number can't hold all 64 bits. */
export const int64 = (no: number): Field<bigint> => ({
  no,
  wireType: WireType.Varint,
  write: (writer, value) => writer.int64(value),
  read: (reader) => BigInt(reader.int64()),
})

export const string = (no: number): Field<string> => ({
  no,
  wireType: WireType.LengthDelimited,
  write: (writer, value) => writer.string(value),
  read: (reader) => reader.string(),
})

export const bytes = (no: number): Field<Uint8Array> => ({
  no,
  wireType: WireType.LengthDelimited,
  write: (writer, value) => writer.bytes(value),
  read: (reader) => reader.bytes(),
})

export const message = <Value>(no: number, type: ProtoMessage<Value>): Field<Value> => ({
  no,
  wireType: WireType.LengthDelimited,
  write: (writer, value) => writer.bytes(type.encode(value)),
  read: (reader) => type.decode(reader.bytes()),
})

export const repeated = <Value>(field: Field<Value>) => ({ ...field, isRepeated: true as const })

/**
 * A message in the Protocol Buffers encoding, described by its fields. Every field that is set is written, even if it
 * is zero or empty.
 */
export function protoMessage<Message extends Fields>(
  name: string,
  fields: Message,
): ProtoMessage<Content<Message>> {
  const inOrder = Object.entries(fields).sort(([, a], [, b]) => a.no - b.no)
  return {
    encode(value) {
      const writer = new BinaryWriter()
      for (const [key, field] of inOrder) {
        const set: unknown = value[key]
        if (set === undefined) continue
        const items = field.isRepeated ? (set as unknown[]) : [set]
        try {
          for (const item of items) field.write(writer.tag(field.no, field.wireType), item)
        } catch (error) {
          throw new Error(`${name}.${key}: ${(error as Error).message}`)
        }
      }
      return writer.finish()
    },

    decode(encoded) {
      const reader = new BinaryReader(encoded)
      const values: Record<string, unknown> = {}
      while (reader.pos < reader.len) {
        const [no, wireType] = reader.tag()
        const [key, field] = inOrder.find(([, field]) => field.no === no) ?? []
        if (!key || !field) {
          reader.skip(wireType, no)
          continue
        }
        if (wireType !== field.wireType) throw new Error(`${name}.${key} has a wrong wire type`)
        const item = field.read(reader)
        if (!field.isRepeated) values[key] = item
        else if (values[key]) (values[key] as unknown[]).push(item)
        else values[key] = [item]
      }
      return values as Content<Message>
    },
  }
}
