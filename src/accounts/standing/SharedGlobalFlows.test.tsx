import { act, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { graphql } from 'react-relay'
import { beforeEach, expect, it, vi } from 'vitest'
import type { SharedGlobalFlowsTest_Query } from '@/__generated__/SharedGlobalFlowsTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import type { Person } from '../../../backend/accounts/people'
import { createRemovedContent } from '../../../backend/accounts/removed-content/RemovedContent'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { AuthContext, useAuthProvider } from '../session/AuthContext'
// Imported here, so that no test has to wait until this code is loaded.
import './AccountStandingNotices'
import { SharedGlobalFlows } from './SharedGlobalFlows'

const logout = vi.fn()
let leavePages: () => void

function Pages({ me }: { me: NonNullable<SharedGlobalFlowsTest_Query['response']['me']> }) {
  const [visit, setVisit] = useState(0)
  leavePages = () => setVisit(visit + 1)
  return <SharedGlobalFlows key={visit} me={me} />
}

const App = () => (
  <AuthContext value={{ ...useAuthProvider(), logout }}>
    <QueryView<SharedGlobalFlowsTest_Query>
      query={graphql`
        query SharedGlobalFlowsTest_Query {
          me {
            ...SharedGlobalFlows_me
          }
        }
      `}
      variables={{}}
    >
      {({ me }) => (
        <>
          Activities
          <Pages me={me!} />
        </>
      )}
    </QueryView>
  </AuthContext>
)

beforeEach(() => void logout.mockClear())

/** Opens the app for somebody whose account has this standing, and a post of whom was removed for the `reason`. */
async function start(standing: Partial<Person>, reason?: string) {
  const backend = startBackend()
  Object.assign(backend.data.accounts.people[0]!, standing)
  if (reason) backend.data.removedContents.push(createRemovedContent('ada', 'POST', reason, null))
  const app = renderWithBackend(<App />, backend)
  await screen.findByText('Activities')
  return app
}

const warnedFor = (...punishmentReasons: string[]): Partial<Person> => ({
  punishmentStatus: { hasActiveWarning: true, punishmentMetadata: { punishmentReasons } },
})
const findNotice = async () => (await screen.findByRole('dialog')).textContent

it('somebody whose account is being deleted sees only that notice, and is logged out', async () => {
  const { user } = await start({ underDeletion: true, ...warnedFor('SPAM') }, 'SPAM')
  expect(await findNotice()).toMatch(/^We are processing your request to terminate.*Close$/)
  await user.keyboard('{Escape}')
  expect(logout).toHaveBeenCalledOnce()
  expect(screen.getByRole('dialog'), 'nobody can use the app meanwhile').toBeTruthy()
})

it.each<[string, Partial<Person>, RegExp]>([
  [
    'its known reasons',
    warnedFor('SPAM', 'RUDENESS', 'MISINFORMATION'),
    /^Account WarningThis is a reminder.*policies:Spam policyMisinformation policyFurther.*Submit an appealClose$/,
  ],
  [
    'no reason that is known',
    warnedFor('RUDENESS'),
    /^Account WarningYour account has been reported.*Close$/,
  ],
])('a warning shows %s', async (_, standing, text) => {
  await start(standing)
  expect(await findNotice()).toMatch(text)
})

it('shows neither a warning that is over nor a removal for an unknown reason', async () => {
  await start(
    { punishmentStatus: { hasActiveWarning: false, punishmentMetadata: { punishmentReasons: ['SPAM'] } } },
    'RUDENESS',
  )
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(screen.queryByRole('dialog')).toBeNull()
})

it('shows two notices one after the other, each once until the next start', async () => {
  const { user } = await start(warnedFor('SPAM'), 'SPAM')
  const readTitles = () => screen.getAllByRole('heading').map((title) => title.textContent)
  await screen.findByText('Account Warning')
  await user.click(screen.getAllByText('Close').at(-1)!)
  await waitFor(() => expect(readTitles()).toEqual(['Your content has been removed']))
  act(() => leavePages())
  await waitFor(() => expect(readTitles()).toEqual(['Your content has been removed']))
  await user.click(screen.getByText('Close'))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  act(() => leavePages())
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(screen.queryByRole('dialog')).toBeNull()
})
