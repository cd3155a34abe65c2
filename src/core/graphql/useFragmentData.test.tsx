import { screen, waitFor } from '@testing-library/react'
import { useEffect } from 'react'
import { commitLocalUpdate, graphql, useRelayEnvironment } from 'react-relay'
import type { RecordSourceProxy } from 'relay-runtime'
import { beforeEach, expect, it, vi } from 'vitest'
import type { useFragmentDataTest_person$key } from '@/__generated__/useFragmentDataTest_person.graphql'
import type { useFragmentDataTest_Query } from '@/__generated__/useFragmentDataTest_Query.graphql'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { QueryView } from './QueryView'
import { useFragmentData } from './useFragmentData'

const onData = vi.fn()

function Person({ person }: { person: useFragmentDataTest_person$key }) {
  const data = useFragmentData(
    graphql`
      fragment useFragmentDataTest_person on User {
        displayName @required(action: NONE)
        punishmentStatus {
          hasActiveWarning @required(action: NONE)
        }
      }
    `,
    person,
  )
  useEffect(() => onData(data), [data])
  if (!data) return <h1>NOBODY</h1>
  return (
    <h1>
      {data.displayName.toUpperCase()}
      {data.punishmentStatus?.hasActiveWarning && ' (WARNED)'}
    </h1>
  )
}

/** Changes that another operation makes to the page's data. */
const CHANGES: Record<string, (store: RecordSourceProxy) => void> = {
  'Change the address': (store) => store.get('ada')!.setValue('ada@example.com', 'email'),
  'Drop the name': (store) => store.get('ada')!.setValue(null, 'displayName'),
  'Link a stranger': (store) => {
    const stranger = store.get('bruno') ?? store.create('bruno', 'User').setValue('bruno', 'id')
    store.getRoot().setLinkedRecord(stranger, 'me')
  },
  'Link a blank status': (store) =>
    store.get('ada')!.setLinkedRecord(store.create('blank', 'PunishmentStatus'), 'punishmentStatus'),
}

function Page() {
  const environment = useRelayEnvironment()
  return (
    <QueryView<useFragmentDataTest_Query>
      query={graphql`
        query useFragmentDataTest_Query {
          me {
            id
            email
            ...useFragmentDataTest_person
          }
        }
      `}
      variables={{}}
      loading="Loading"
    >
      {({ me }) => (
        <>
          <Person key={me?.id} person={me!} />
          {Object.entries(CHANGES).map(([name, change]) => (
            <button key={name} type="button" onClick={() => commitLocalUpdate(environment, change)}>
              {name}
            </button>
          ))}
        </>
      )}
    </QueryView>
  )
}

const QUERY = 'useFragmentDataTest_Query'

async function openPage(backend = startBackend()) {
  const page = renderWithBackend(<Page />, backend)
  await screen.findByText(/^ADA FERNSBY/)
  await waitFor(() => expect(onData).toHaveBeenCalled())
  onData.mockClear()
  const [ada] = page.backend.data.accounts.people
  ada!.displayName = 'Ada Lovely'
  return page
}

beforeEach(() => {
  onData.mockClear()
  vi.spyOn(console, 'error').mockImplementation(() => {})
})

it('leaves a page that is linked to another person as it is until all their fields are loaded', async () => {
  const { user, backend } = await openPage()
  const release = backend.control.hold(QUERY)
  await user.click(screen.getByText('Link a stranger'))
  expect(screen.getByText('ADA FERNSBY').style.display).toBe('')
  release()
  expect(await screen.findByText('ADA LOVELY')).toBeTruthy()
  expect(backend.control.received).toHaveLength(2)
})

it('leaves a page as it is while missing fields can’t be loaded, and tries again by itself', async () => {
  const { user, backend } = await openPage()
  backend.control.answer(QUERY, { status: 503 })
  await user.click(screen.getByText('Link a stranger'))
  await waitFor(() => expect(console.error).toHaveBeenCalled())
  expect(screen.getByText('ADA FERNSBY').style.display).toBe('')
  expect(await screen.findByText('ADA LOVELY')).toBeTruthy()
})

it('re-renders a component when a field that it requires is empty, but not for fields of others', async () => {
  const backend = startBackend()
  for (const hasActiveWarning of [true, null]) {
    const me = { id: 'ada', email: null, displayName: 'Ada Fernsby', punishmentStatus: { hasActiveWarning } }
    backend.control.answer(QUERY, { body: { data: { me } } })
  }
  const { user } = await openPage(backend)
  await user.click(screen.getByText('Change the address'))
  expect(onData).not.toHaveBeenCalled()
  await user.click(screen.getByText('Link a blank status'))
  expect(await screen.findByText('ADA FERNSBY')).toBeTruthy()
  await user.click(screen.getByText('Drop the name'))
  expect(screen.getByText('NOBODY')).toBeTruthy()
})
