import { screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { sendOperation } from '../../../backend/graphql/sendOperation'
import { openApp } from '../../../testing/openApp'
// Loads the page's lazy code ahead, so that the test does not wait for it.
import './ClubsPageView'

it('shows a group that the person has joined on another device', async () => {
  const { backend } = await openApp('/clubs')
  await screen.findByRole('button', { name: 'Museum Mile' })
  const readTopics = () => [...backend.data.realtime.connections].flatMap(({ topics }) => [...topics])
  await waitFor(() => expect(readTopics()).toContain('quillmar:user-ada'))
  const join = 'mutation ($input: JoinClubInput!) { joinClub(input: $input) { club { id } } }'
  const { errors } = await sendOperation(backend, join, { input: { clubId: 'solo-stroller' } }, { as: 'ada' })
  expect(errors).toBeUndefined()
  await screen.findByRole('button', { name: 'Solo Stroller' })
})
