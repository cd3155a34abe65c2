/** Returns an unknown value in the expected type, or throws. */
export type Reader<Value> = (value: unknown) => Value

const fail = (expected: string): never => {
  throw new TypeError(`Expected ${expected}`)
}

export const text: Reader<string> = (value) => (typeof value === 'string' ? value : fail('a text'))

/** Some senders write large numbers as text. */
export const number: Reader<number> = (value) => {
  const isWritten = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '')
  return isWritten && Number.isFinite(Number(value)) ? Number(value) : fail('a number')
}

export const flag: Reader<boolean> = (value) => (typeof value === 'boolean' ? value : fail('true or false'))

export const oneOf =
  <Value extends string>(...values: Value[]): Reader<Value> =>
  (value) =>
    values.find((known) => known === value) ?? fail(values.join(' or '))

export const listOf =
  <Item>(read: Reader<Item>): Reader<Item[]> =>
  (value) =>
    Array.isArray(value) ? value.map(read) : fail('a list')

/** A value of another type counts as missing. */
export const optional =
  <Value>(read: Reader<Value>): Reader<Value | undefined> =>
  (value) => {
    try {
      return read(value)
    } catch {
      return undefined
    }
  }

/** Treats anything missing, or anything that is not text, as empty. */
export const textOrNone: Reader<string> = (value) => optional(text)(value) ?? ''

/** A date as text. Some senders write epoch milliseconds. */
export const time: Reader<string> = (value) => {
  const milliseconds = optional(number)(value)
  return milliseconds === undefined ? text(value) : new Date(milliseconds).toISOString()
}

/** Other fields are left out. */
export const record =
  <Content extends object>(fields: { [Name in keyof Content]: Reader<Content[Name]> }): Reader<Content> =>
  (value) => {
    const read = ([name, read]: [string, Reader<unknown>]) => [name, read(Object(value)[name])]
    return Object.fromEntries(Object.entries<Reader<unknown>>(fields).map(read)) as Content
  }
