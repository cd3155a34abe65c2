import { screen, waitFor } from '@testing-library/react'
import { Suspense, useState } from 'react'
import { commitLocalUpdate, graphql, useRelayEnvironment } from 'react-relay'
import { beforeEach, expect, it, vi } from 'vitest'
import type { useFragmentDataTest_email$key } from '@/__generated__/useFragmentDataTest_email.graphql'
import type { useFragmentDataTest_name$key } from '@/__generated__/useFragmentDataTest_name.graphql'
import type { useFragmentDataTest_Query } from '@/__generated__/useFragmentDataTest_Query.graphql'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { QueryView } from './QueryView'
import { useFragmentData } from './useFragmentData'

function Name({ person }: { person: useFragmentDataTest_name$key }) {
  const { displayName } = useFragmentData(
    graphql`
      fragment useFragmentDataTest_name on User {
        displayName
      }
    `,
    person,
  )
  return <h1>{displayName!.toUpperCase()}</h1>
}

function Email({ person }: { person: useFragmentDataTest_email$key }) {
  const { email } = useFragmentData(
    graphql`
      fragment useFragmentDataTest_email on User {
        email
      }
    `,
    person,
  )
  return <p>{email!.toUpperCase()}</p>
}

/**
 * One button links a person into the data of whom only the id is known, as another operation may do. The other
 * does so while a part of the page is about to be drawn.
 */
function Page() {
  const environment = useRelayEnvironment()
  const [hasEmail, setHasEmail] = useState(false)
  const leaveHoles = () =>
    commitLocalUpdate(environment, (store) => {
      const stranger = store.get('bruno') ?? store.create('bruno', 'User').setValue('bruno', 'id')
      store.getRoot().setLinkedRecord(stranger, 'me')
    })
  const leaveHolesAndShowEmail = () => {
    leaveHoles()
    setHasEmail(true)
  }
  return (
    <QueryView<useFragmentDataTest_Query>
      query={graphql`
        query useFragmentDataTest_Query {
          me {
            ...useFragmentDataTest_name
            ...useFragmentDataTest_email
          }
        }
      `}
      variables={{}}
      loading="Loading"
    >
      {({ me }) => (
        <>
          <Name person={me!} />
          <Suspense fallback="Soon">{hasEmail && <Email person={me!} />}</Suspense>
          <button type="button" onClick={leaveHoles}>
            Leave holes
          </button>
          <button type="button" onClick={leaveHolesAndShowEmail}>
            Show e-mail
          </button>
        </>
      )}
    </QueryView>
  )
}

const QUERY = 'useFragmentDataTest_Query'

async function openPage() {
  const page = renderWithBackend(<Page />)
  await screen.findByText('ADA FERNSBY')
  page.backend.data.accounts.people[0]!.displayName = 'Ada Lovely'
  return page
}

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}))

it('a page in whose data another operation leaves holes stays as it is until they are filled', async () => {
  const { user, backend } = await openPage()
  backend.control.answer(QUERY, { after: 150 })
  await user.click(screen.getByText('Show e-mail'))
  expect(screen.getByText('ADA FERNSBY')).toBeTruthy()
  expect(screen.getByText('Soon')).toBeTruthy()
  expect(await screen.findByText('ADA LOVELY')).toBeTruthy()
  expect(await screen.findByText('ADA@QUILLMAR.EXAMPLE')).toBeTruthy()
  expect(backend.control.received).toHaveLength(2)
})

it('a page stays as it is while nobody can say what is missing, and asks again by itself', async () => {
  const { user, backend } = await openPage()
  backend.control.answer(QUERY, { status: 503 })
  await user.click(screen.getByText('Leave holes'))
  await waitFor(() => expect(console.error).toHaveBeenCalled())
  expect(screen.getByText('ADA FERNSBY')).toBeTruthy()
  expect(await screen.findByText('ADA LOVELY')).toBeTruthy()
})
