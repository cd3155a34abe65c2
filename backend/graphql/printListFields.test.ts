// @vitest-environment node
import { buildSchema } from 'graphql'
import { expect, it } from 'vitest'
import { printListFields } from './printListFields'

it('writes the fields that promise a list, unless their name also stands for something else', () => {
  const schema = buildSchema(`
    type Query { clubs: [Club!]! parks: [ID!] members: [ID!]! }
    type Club { names: [String]! members: Members! clubs: [Club!] }
    type Members { count: Int! }
  `)
  expect(printListFields(schema)).toBe(
    'export const LIST_FIELDS: ReadonlySet<string> = new Set(["clubs","names"])\n',
  )
})
