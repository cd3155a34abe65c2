import { act, screen } from '@testing-library/react'
import { it } from 'vitest'
import { actionDispatcher } from '@/core/host/actionDispatcher'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { openApp } from '../../../testing/openApp'
import { findButton, tap } from '../../../testing/tap'
import { untilSubscribed } from '../../../testing/untilSubscribed'
// Loads the page's lazy code ahead, so that the test does not wait for it.
import './ClubsPageView'

it('shows a group that the person has joined on another device', async () => {
  const { backend } = await openApp('/clubs')
  await screen.findByRole('button', { name: 'Museum Mile' })
  await untilSubscribed(backend)
  await sendMutation(backend, 'ada', 'joinClub', { clubId: 'solo-stroller' })
  await screen.findByRole('button', { name: 'Solo Stroller' })
})

it('still asks people to join when they follow the same link again', async () => {
  const link = '/clubs?clubId=solo-stroller'
  await openApp(link)
  await findButton('Join')
  act(() => actionDispatcher.dispatch('navigate', link))
  await tap('Join')
  await screen.findByText(/^2 members/)
})
