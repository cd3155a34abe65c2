import { commitLocalUpdate, type GraphQLTaggedNode, ROOT_ID, type StoreUpdater } from 'relay-runtime'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { commitPush, createGraphQLEnvironment } from './createGraphQLEnvironment'
import { DEFAULT_DISPLAY_ERROR, SORRY_SOMETHING_WENT_WRONG } from './graphQLErrors'
import { mutate } from './mutate'
import { untilMutationsAnswered } from './unansweredMutations'

interface OpenPark {
  variables: Record<string, never>
  response: { openPark: { name: string } | null }
}

const field = { alias: null, args: null, storageKey: null }
const node = {
  name: 'OpenParkMutation',
  argumentDefinitions: [],
  selections: [
    {
      ...field,
      kind: 'LinkedField',
      name: 'openPark',
      concreteType: 'OpenParkResponse',
      plural: false,
      selections: [
        { ...field, kind: 'ScalarField', name: 'name' },
        { ...field, kind: 'ScalarField', name: 'errors' },
      ],
    },
  ],
}
/** What the compiler generates for `mutation OpenParkMutation { openPark { name errors } }`. */
const mutation = {
  kind: 'Request',
  fragment: { ...node, kind: 'Fragment', type: 'Mutation', metadata: null },
  operation: { ...node, kind: 'Operation' },
  params: { cacheID: 'park', name: node.name, operationKind: 'mutation', text: 'mutation', metadata: {} },
} as unknown as GraphQLTaggedNode

const send = (response: object | string, status: number, rejectWith?: 'error') => {
  const body = typeof response === 'string' ? response : JSON.stringify(response)
  vi.stubGlobal('fetch', async () => new Response(body, { status }))
  return mutate<OpenPark>(createGraphQLEnvironment('graphql'), { mutation, variables: {}, rejectWith })
}

const locked = { message: 'Locked', extensions: { display: true, code: 7 } }
const broken = { message: 'Not for people', extensions: { display: false, code: 8 } }
const deadlock = { message: 'pq: deadlock detected' }

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}))
afterEach(() => void vi.useRealTimers())

it.each([
  ['an error in the payload', 200, { data: { openPark: { name: 'Elm', errors: [locked, broken] } } }, locked],
  ['a response without data', 200, { data: null, errors: [locked] }, locked],
  ['an error in place of the payload', 200, { data: { openPark: null }, errors: [broken] }, broken],
  ['an HTTP error', 400, { errors: [broken] }, broken],
  [
    'an internal error of the backend',
    200,
    { data: { openPark: null }, errors: [deadlock] },
    DEFAULT_DISPLAY_ERROR,
  ],
  ['the end of the session', 401, { errors: [broken] }, DEFAULT_DISPLAY_ERROR],
  ['an HTTP error that says nothing', 502, 'Bad gateway', DEFAULT_DISPLAY_ERROR],
])('rejects a mutation after %s', async (_, status, response, error) => {
  await expect(send(response, status, 'error')).rejects.toEqual(error)
  await expect(send(response, status)).rejects.toBe(
    error === broken ? SORRY_SOMETHING_WENT_WRONG : error.message,
  )
})

it('resolves with the payload, whatever else went wrong', async () => {
  const response = { data: { openPark: { name: 'Elm', errors: [] } }, errors: [broken] }
  expect(await send(response, 200)).toEqual({ name: 'Elm', errors: [] })
})

it('reports an updater that fails, counts the mutation as done and keeps the record store working', async () => {
  vi.stubGlobal('fetch', async () => Response.json({ data: { openPark: { name: 'Elm' } } }))
  const environment = createGraphQLEnvironment('graphql')
  const failure = new Error('Updater')
  const updater = () => {
    throw failure
  }
  expect(await mutate<OpenPark>(environment, { mutation, variables: {}, updater })).toMatchObject({
    name: 'Elm',
  })
  expect(console.error).toHaveBeenCalledWith(failure)
  commitLocalUpdate(environment, (store) => void store.create('elm', 'Park'))
  expect(environment.getStore().getSource().has('elm')).toBe(true)
})

it('applies the updater, but undoes nothing that was pushed since the request', async () => {
  const environment = createGraphQLEnvironment('graphql')
  const push: StoreUpdater = (store) => void store.getRoot().setValue(2, 'treeCount')
  vi.stubGlobal('fetch', async () => {
    commitPush(environment, ['treeCount'], push)
    return Response.json({ data: { openPark: { name: 'Elm' } } })
  })
  await mutate<OpenPark>(environment, {
    mutation,
    variables: {},
    pushedFields: ['treeCount'],
    updater: (store) => void store.getRoot().setValue(1, 'treeCount').setValue(1, 'parkCount'),
  })
  expect(environment.getStore().getSource().get(ROOT_ID)).toMatchObject({ treeCount: 2, parkCount: 1 })
})

it('keeps no page waiting for a mutation that changes nothing a query reads', async () => {
  vi.stubGlobal('fetch', () => new Promise(() => {}))
  const environment = createGraphQLEnvironment('graphql')
  void mutate<OpenPark>(environment, { mutation, variables: {}, disableMutationInvalidation: true })
  vi.useFakeTimers()
  await untilMutationsAnswered(() => {})
})
