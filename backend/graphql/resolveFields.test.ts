// @vitest-environment node
import { buildSchema, graphql } from 'graphql'
import { expect, it } from 'vitest'
import { Refusal } from './Refusal'
import { type Fields, resolveFields } from './resolveFields'

it('puts a refusal where the mutation’s payload has a place for it', async () => {
  const schema = buildSchema(`
    type Query { a: Int }
    type Mutation { block: Block, leave: Leave }
    type Block { errors: [Error] }
    type Error { message: String, path: [String], extensions: Extensions }
    type Extensions { display: Boolean, code: Int, subCodes: [Int] }
    type Leave { success: Boolean }
  `)
  const refuse = () => {
    throw new Refusal('Not now', { code: 308, subCodes: [309] })
  }
  resolveFields(schema, { Mutation: { block: refuse, leave: refuse } } as Fields)
  const source =
    'mutation { block { errors { message path extensions { display code subCodes } } } leave { success } }'
  const extensions = { display: false, code: 308, subCodes: [309] }
  expect(JSON.parse(JSON.stringify(await graphql({ schema, source })))).toMatchObject({
    data: { block: { errors: [{ message: 'Not now', path: ['block'], extensions }] }, leave: null },
    errors: [{ message: 'Not now', path: ['leave'], extensions }],
  })
})
