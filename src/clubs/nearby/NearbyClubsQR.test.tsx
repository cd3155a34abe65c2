import { screen, waitFor, within } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import type { NearbyClubsQRTest_Query } from '@/__generated__/NearbyClubsQRTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import NearbyClubsQR from './NearbyClubsQR'

/** The device's position is unknown here, so only official clubs show. */
const open = () =>
  renderWithBackend(
    <MemoryRouter>
      <ToastProvider>
        <QueryView<NearbyClubsQRTest_Query>
          query={graphql`
            query NearbyClubsQRTest_Query {
              me {
                memberOf {
                  edges {
                    node {
                      name
                    }
                  }
                }
              }
            }
          `}
          variables={{}}
        >
          {({ me }) => (
            <>
              <output aria-label="Mine">{me!.memberOf!.edges.map(({ node }) => node.name).join()}</output>
              <NearbyClubsQR />
            </>
          )}
        </QueryView>
      </ToastProvider>
    </MemoryRouter>,
  )

const findCard = async (name: string) =>
  within((await screen.findByText(name)).closest<HTMLElement>('[role=presentation]')!)

it('joins a club, which is then among the person’s own', async () => {
  const { user } = open()
  const card = await findCard('Friends of Morletta')
  expect(screen.getByText("Sorry, we can't find your location")).toBeTruthy()
  expect(card.queryByRole('button', { name: 'Friends of Morletta' })).toBeNull()
  await user.click(card.getByRole('button', { name: 'Join, Friends of Morletta' }))
  expect(await card.findByText('48,212 members • Morletta')).toBeTruthy()
  expect(document.activeElement).toBe(card.getByRole('button', { name: 'Friends of Morletta' }))
  expect(card.queryByRole('button', { name: 'Join, Friends of Morletta' })).toBeNull()
  await waitFor(() => expect(screen.getByLabelText('Mine').textContent).toContain('Friends of Morletta'))
})

it('says why a private club lets nobody in', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, user } = open()
  backend.data.clubs.find(({ name }) => name === 'Grimhollow Lodge')!.isPrivate = true
  const card = await findCard('Grimhollow Lodge')
  await user.click(card.getByRole('button', { name: 'Join, Grimhollow Lodge' }))
  expect(await screen.findByText('This group is only for those who are invited')).toBeTruthy()
  expect(card.getByRole('button', { name: 'Join, Grimhollow Lodge' })).toBeTruthy()
})
