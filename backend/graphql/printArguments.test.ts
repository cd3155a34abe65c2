// @vitest-environment node
import { buildSchema } from 'graphql'
import { expect, it } from 'vitest'
import { printArguments } from './printArguments'

it('writes the types of resolvers’ arguments', () => {
  const schema = buildSchema(`
    enum Game { MRL GRIMH }
    input Filter { games: [Game!]!, radius: Float }
    type Query { clubs(first: Int!, filter: Filter): [ID!]! }
  `)
  expect(printArguments(schema)).toBe(
    [
      `export type Game = 'MRL' | 'GRIMH'`,
      `export type Filter = { games: (Game)[]; radius?: number | null }`,
      '',
      'export interface Arguments {',
      '  Query: {',
      '    clubs: { first: number; filter?: Filter | null }',
      '  }',
      '}',
      '',
    ].join('\n'),
  )
})
