// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { sendOperation } from '../graphql/sendOperation'

const track = (field: string) =>
  `mutation Track($input: TrackClientActionInput!) { ${field}(input: $input) { success } }`

it('keeps what the clients report, signed in or not', async () => {
  const backend = createBackend()
  const input = { actionType: 'StartQuillmar', jsonPayload: '{"view":"map"}' }
  const asAda = await sendOperation(backend, track('trackClientAction'), { input }, { as: 'ada' })
  expect(asAda.data).toEqual({ trackClientAction: { success: true } })
  await sendOperation(backend, track('trackPublicClientAction'), { input }, { path: '/public/graphql' })
  const action = { actionType: 'StartQuillmar', payload: { view: 'map' } }
  expect(backend.data.analytics).toEqual([
    { ...action, personId: 'ada' },
    { ...action, personId: null },
  ])

  const { errors } = await sendOperation(backend, track('trackClientAction'), {
    input: { ...input, jsonPayload: 'map' },
  })
  expect(errors[0].message).toBe('The payload is not JSON')
  expect(backend.data.analytics).toHaveLength(2)
})
