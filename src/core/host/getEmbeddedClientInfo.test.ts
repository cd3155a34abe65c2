import { expect, it, vi } from 'vitest'
import { getEmbeddedClientInfo } from './getEmbeddedClientInfo'

it.each([
  ['{"Game":"mrl","language":"fr","Theme":"x"}', '{"Game":"MRL","Theme":"x","Language":"fr"}'],
  ['{"language":"de","Language":"fr"}', '{"language":"de","Language":"fr"}'],
  ['{}', '{}'],
])('reads %s', (json, info) => {
  expect(JSON.stringify(getEmbeddedClientInfo(json))).toBe(info)
})

it.each(['{Game', '{"Game":7}', 'null', '"mrl"'])('treats %s as no information, and reports it', (json) => {
  const report = vi.spyOn(console, 'error').mockReturnValue()
  expect(getEmbeddedClientInfo(json)).toEqual({})
  expect(report).toHaveBeenCalledOnce()
})
