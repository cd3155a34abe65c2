import { expect, it } from 'vitest'
import { repairResponse } from './repairResponse'

const OAK = { node: { name: 'Oak' }, cursor: '1' }
const PAGE_INFO = { hasNextPage: true, endCursor: '1' }

it.each<[string, object, object]>([
  ['loses what is empty', { trees: [null, 'Oak', null] }, { trees: ['Oak'] }],
  [
    'loses an edge without a node, but not what comes after it',
    { trees: { edges: [null, { node: null, cursor: '0' }, OAK], pageInfo: PAGE_INFO } },
    { trees: { edges: [OAK], pageInfo: PAGE_INFO } },
  ],
  ['is there, if it was promised', { trees: null, edges: null }, { trees: null, edges: [] }],
  [
    'is repaired wherever it is',
    { parks: [{ park: { trees: [null], badgeGrants: null } }] },
    { parks: [{ park: { trees: [], badgeGrants: [] } }] },
  ],
  ['keeps its length if the chat counts it', { messages: [null, 'Hi'] }, { messages: [null, 'Hi'] }],
  ['keeps everything else', { me: null, names: ['', 0, false] }, { me: null, names: ['', 0, false] }],
])('a list in an answer %s', (_, answer, mended) => {
  repairResponse(answer)
  expect(answer).toEqual(mended)
})

it('cuts off what is nested too deep for anything to walk through it', () => {
  const answer = JSON.parse(`{"metadata":${'[{"__proto__":'.repeat(1e4)}1${'}]'.repeat(1e4)}}`)
  repairResponse(answer)
  expect(JSON.stringify(answer).length).toBeLessThan(1000)
})
