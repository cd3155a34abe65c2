import { graphql } from 'react-relay'
import { beforeEach, expect, it, vi } from 'vitest'
import type { fetchDataTest_Query } from '@/__generated__/fetchDataTest_Query.graphql'
import type { Backend } from '../../../backend/createBackend'
import { startBackend } from '../../../testing/startBackend'
import { createGraphQLEnvironment, endEnvironment } from './createGraphQLEnvironment'
import { fetchData } from './fetchData'

const QUERY = 'fetchDataTest_Query'
const ADA = { me: { id: 'ada' } }
const CANCELLED = { name: 'AbortError' }

let backend: Backend
let environment: ReturnType<typeof createGraphQLEnvironment>
beforeEach(() => {
  backend = startBackend()
  environment = createGraphQLEnvironment('graphql')
})

const ask = (options?: Parameters<typeof fetchData>[3]) =>
  fetchData<fetchDataTest_Query>(
    environment,
    graphql`
      query fetchDataTest_Query {
        me {
          id
        }
      }
    `,
    {},
    options,
  )
const isSent = (times: number) => expect.poll(() => backend.control.getReceived(QUERY)).toHaveLength(times)

it('asks the backend each time, unless an answer from the last minute will do', async () => {
  expect(await ask({ force: false })).toEqual(ADA)
  expect(await ask({ force: false })).toEqual(ADA)
  await isSent(1)
  expect(await ask()).toEqual(ADA)
  await isSent(2)
})

it('rejects without an answer', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  backend.control.answer(QUERY, { status: 503 })
  await expect(ask()).rejects.toMatchObject({ status: 503 })
})

it('sends nothing once the session has ended, and keeps late answers from the next person', async () => {
  const release = backend.control.hold(QUERY)
  const late = expect(ask()).rejects.toMatchObject(CANCELLED)
  await isSent(1)
  endEnvironment(environment)
  release()
  await late
  await expect(ask()).rejects.toMatchObject(CANCELLED)
  await isSent(1)
})

it('can be cancelled, and asked again at once', async () => {
  const request = new AbortController()
  backend.control.answer(QUERY, { never: true })
  const cancelled = expect(ask({ signal: request.signal })).rejects.toMatchObject(CANCELLED)
  await isSent(1)
  request.abort()
  expect(await ask()).toEqual(ADA)
  await cancelled
})
