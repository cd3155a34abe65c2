import { readdirSync, readFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { isAbstractType } from 'graphql'
import { expect, it } from 'vitest'
import { readSchema } from '../backend/graphql/readSchema.ts'

const ARTIFACTS = resolve(import.meta.dirname, '../src/__generated__')

// Their names exist only in the local backend. A real one would refuse the whole query because of a name it doesn't
// know.
it('asks for no interface or union by name', () => {
  const names = Object.values(readSchema().getTypeMap()).filter(isAbstractType).join('|')
  const condition = new RegExp(`"text": .* on (${names})\\b`)
  const asks = (file: string) => condition.test(readFileSync(join(ARTIFACTS, file), 'utf8'))
  expect(readdirSync(ARTIFACTS).filter(asks)).toEqual([])
})
