import { screen } from '@testing-library/react'
import { useState } from 'react'
import { commitLocalUpdate, graphql, useRelayEnvironment } from 'react-relay'
import type { RecordSourceSelectorProxy } from 'relay-runtime'
import { it } from 'vitest'
import type { useLazyQueryTest_Query } from '@/__generated__/useLazyQueryTest_Query.graphql'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { useLazyQuery } from './useLazyQuery'

function Email() {
  const { data } = useLazyQuery<useLazyQueryTest_Query>(
    graphql`
      query useLazyQueryTest_Query {
        me {
          email
        }
      }
    `,
    {},
    true,
  )
  return data ? data.me!.email!.toUpperCase() : 'Loading'
}

/** The store knows who the person is, but not their email. */
function Page() {
  const environment = useRelayEnvironment()
  useState(() =>
    commitLocalUpdate(environment, (store) => {
      store.getRoot().setLinkedRecord(store.create('ada', 'User').setValue('ada', 'id'), 'me')
      ;(store as RecordSourceSelectorProxy).invalidateStore()
    }),
  )
  return <Email />
}

it('waits for what the store has never had, even if everything there has become stale', async () => {
  renderWithBackend(<Page />)
  await screen.findByText('ADA@QUILLMAR.EXAMPLE')
})
