import { screen } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect, it } from 'vitest'
import type { DownloadGameTest_Query } from '@/__generated__/DownloadGameTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { DownloadGame } from './DownloadGame'

// Ada plays Morletta, so she is not invited to it.
it.each([
  ['MRL', 'https://games.example/get', null],
  ['GRIMH', 'https://games.example/get', 'Download GrimhollowGet out and hunt together!Get'],
  ['VELLORAN', '/clubs', 'Get'],
])('invites to %s at %s with "%s"', async (game, downloadLink, text) => {
  const backend = startBackend()
  backend.data.activity.channels[0]!.game = game
  renderWithBackend(
    <MemoryRouter>
      <QueryView<DownloadGameTest_Query>
        query={graphql`
          query DownloadGameTest_Query {
            me {
              ...DownloadGame_me
            }
            realityChannelById(id: "morletta") {
              ...DownloadGame_realityChannel
            }
          }
        `}
        variables={{}}
      >
        {({ me, realityChannelById }) => (
          <main>
            <DownloadGame me={me!} realityChannel={realityChannelById!} downloadLink={downloadLink} />
          </main>
        )}
      </QueryView>
    </MemoryRouter>,
    backend,
  )
  expect((await screen.findByRole('main')).textContent).toBe(text ?? '')
  expect(screen.queryByRole('link')?.getAttribute('href')).toBe(text ? downloadLink : undefined)
})
