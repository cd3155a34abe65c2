import { beforeEach, expect, it, vi } from 'vitest'
import mutation, {
  type UpdateIsIncludeAsFriendSuggestionAllowedMutation as Mutation,
} from '@/__generated__/UpdateIsIncludeAsFriendSuggestionAllowedMutation.graphql'
import { startBackend } from '../../../testing/startBackend'
import { createGraphQLEnvironment } from './createGraphQLEnvironment'
import { SettingSaver } from './SettingSaver'

const NAME = 'UpdateIsIncludeAsFriendSuggestionAllowedMutation'

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

it.each([
  ['says that it has not worked', { success: false, me: null }],
  ['says nothing', null],
])('a setting is not saved when the backend %s', async (_, payload) => {
  const backend = startBackend()
  const saver = SettingSaver.of(createGraphQLEnvironment('graphql'), {})
  backend.control.answer(NAME, { body: { data: { updateIsIncludeAsFriendSuggestionAllowed: payload } } })
  const onRefused = vi.fn()
  const choose = () =>
    saver.choose<Mutation>({ mutation, variables: { input: { isAllowed: true } } }, onRefused)

  choose()
  saver.saveNow()
  await vi.waitFor(() => expect(onRefused).toHaveBeenCalledOnce())

  choose()
  saver.saveNow()
  await vi.waitFor(() => expect(backend.control.getReceived(NAME)).toHaveLength(2))
  expect(onRefused).toHaveBeenCalledOnce()
})

it('a choice is still sent when its page closes', async () => {
  const backend = startBackend()
  const saver = SettingSaver.of(createGraphQLEnvironment('graphql'), {})
  const options: (RequestInit | undefined)[] = []
  // The `Request` of the test window does not keep the option `keepalive`.
  class ListedRequest extends Request {
    constructor(input: RequestInfo | URL, init?: RequestInit) {
      super(input, init)
      options.push(init)
    }
  }
  vi.stubGlobal('Request', ListedRequest)
  saver.choose<Mutation>({ mutation, variables: { input: { isAllowed: false } } }, () => {})
  saver.saveNow()
  await vi.waitFor(() => expect(backend.control.getReceived(NAME)).toHaveLength(1))
  expect(options[0]).toMatchObject({ keepalive: true })
})
