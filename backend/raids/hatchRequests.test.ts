// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { sendOperation } from '../graphql/sendOperation'

const ACCEPT =
  'mutation ($id: ID!) { acceptObrinthHatchRequest(input: { id: $id }) { obrinthHatchRequest { status } } }'

it.each([
  ['somebody else', 'greta', 'hatch-Pip', 'Nobody has asked you for this'],
  ['a second, other answer', 'ada', 'hatch-Pop', 'This request has been answered'],
  ['an unknown request', 'ada', 'hatch-Nobody', 'Nobody has asked you for this'],
])('refuses %s', async (_, as, id, message) => {
  const { errors } = await sendOperation(createBackend(), ACCEPT, { id }, { as })
  expect(errors).toMatchObject([{ message }])
})

it('refuses an answer that comes too late', async () => {
  const backend = createBackend()
  backend.data.hatchRequests.find(({ id }) => id === 'hatch-Pip')!.expiresAt = 5
  const { errors } = await sendOperation(backend, ACCEPT, { id: 'hatch-Pip' }, { as: 'ada' })
  expect(errors).toMatchObject([{ message: 'This request has expired' }])
})

it('sends one link to the person who has asked, even if the same answer comes twice', async () => {
  const backend = createBackend()
  const { messages } = backend.data
  const before = messages.get('odds-and-ends').length
  for (const _ of ['once', 'twice']) {
    const { data } = await sendOperation(backend, ACCEPT, { id: 'hatch-Pip' }, { as: 'ada' })
    expect(data.acceptObrinthHatchRequest).toEqual({ obrinthHatchRequest: { status: 'ACCEPTED' } })
  }
  expect(messages.get('odds-and-ends').slice(before)).toMatchObject([
    { senderId: 'ada', messageType: 'obrinth-hatch-request-accepted' },
  ])
})
