import { graphql } from 'react-relay'
import { expect, it } from 'vitest'
import { startBackend } from '../../../testing/startBackend'
import { createGraphQLEnvironment } from '../graphql/createGraphQLEnvironment'
import { fetchData } from '../graphql/fetchData'
import { TrackClientActionMutation } from './TrackClientActionMutation'

it('tells the backend who did what, without making any query load again', async () => {
  const backend = startBackend()
  const environment = createGraphQLEnvironment('graphql')
  const askWhoIAm = () =>
    fetchData(
      environment,
      graphql`
        query TrackClientActionMutationTest_Query {
          me {
            id
          }
        }
      `,
      {},
      { force: false },
    )

  await askWhoIAm()
  const action = { actionType: 'StartQuillmar', jsonPayload: { view: 'map' } }
  expect(await TrackClientActionMutation.commit(environment, action)).toEqual({ success: true })
  await askWhoIAm()

  expect(backend.data.analytics).toEqual([
    { actionType: 'StartQuillmar', payload: { view: 'map' }, personId: 'ada' },
  ])
  expect(backend.control.received).toHaveLength(2)
})
