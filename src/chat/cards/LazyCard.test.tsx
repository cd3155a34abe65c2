import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { beforeEach, expect, it, vi } from 'vitest'
import type { LazyCardTest_Query } from '@/__generated__/LazyCardTest_Query.graphql'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateViewport } from '../../../testing/simulateViewport'
import { LazyCard } from './LazyCard'

const bringIntoView = simulateViewport()
beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

const Group = ({ id, name }: { id: string; name: string }) => {
  if (name === 'Broken') throw new Error('No such card')
  return <a href={`/${id}`}>{name}</a>
}

const open = (clubId = 'friends-of-morletta') =>
  renderWithBackend(
    <LazyCard<LazyCardTest_Query>
      query={graphql`
        query LazyCardTest_Query($clubId: ID!) {
          club(id: $clubId) {
            id
            name
          }
        }
      `}
      variables={{ clubId }}
      height={100}
      unavailable="Gone"
      refusal={(message) => (message === 'not yours' ? 'Not for you' : undefined)}
    >
      {({ club }) => club && <Group id={club.id} name={club.name ?? ''} />}
    </LazyCard>,
  )

it('loads what was shared once it is in view', async () => {
  const { backend } = open()
  expect(backend.control.getReceived('LazyCardTest_Query')).toEqual([])
  await bringIntoView()
  expect(await screen.findByRole('link')).toBeTruthy()
  expect(backend.control.getReceived('LazyCardTest_Query')).toHaveLength(1)
})

it.each([
  ['is gone', { body: { data: { club: null } } }, 'Gone'],
  [
    'is refused',
    { body: { data: null, errors: [{ message: 'not yours', extensions: { code: 115 } }] } },
    'Not for you',
  ],
])('says so when the thing %s', async (_, answer, text) => {
  const { backend } = open()
  backend.control.answer('LazyCardTest_Query', answer)
  await bringIntoView()
  expect(await screen.findByText(text)).toBeTruthy()
})

it.each([
  ['the answer', { status: 500 }],
  ['the backend', { errors: [{ message: 'pq: deadlock detected' }] }],
  ['the card', { body: { data: { club: { id: 'broken', name: 'Broken' } } } }],
])('offers to try again when %s fails', async (_, answer) => {
  const { backend, user } = open()
  backend.control.answer('LazyCardTest_Query', answer)
  await bringIntoView()
  const retry = await screen.findByRole('button', { name: 'Retry' })
  await user.click(retry)
  await waitFor(() => expect(screen.getByRole('link')).toBeTruthy())
})
