import { expect, it } from 'vitest'
import { buildSingleUploadable, buildUploadables } from './uploadables'

const [a, b] = [new File([], 'a'), new File([], 'b')]

it('gives each file of a list its place in the variables', () => {
  expect(buildUploadables([a, b], 'input.files')).toEqual({
    uploadables: { 'input.files.0.file': a, 'input.files.1.file': b },
    files: [
      { id: 0, file: null },
      { id: 1, file: null },
    ],
  })
  expect(buildSingleUploadable(a, 'input.avatarFile')).toEqual({ 'input.avatarFile': a })
})

it('gives nothing without files', () => {
  expect(buildUploadables([], 'input.files')).toEqual({})
  expect(buildSingleUploadable(undefined, 'input.avatarFile')).toBeUndefined()
})
