import { beforeEach, expect, it, vi } from 'vitest'
import mutation, {
  type UpdateIsIncludeAsFriendSuggestionAllowedMutation as Mutation,
} from '@/__generated__/UpdateIsIncludeAsFriendSuggestionAllowedMutation.graphql'
import { startBackend } from '../../../testing/startBackend'
import { delay } from '../time/timeout'
import { createGraphQLEnvironment } from './createGraphQLEnvironment'
import { SettingSaver } from './SettingSaver'

const NAME = 'UpdateIsIncludeAsFriendSuggestionAllowedMutation'

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

it.each([
  ['says that it has not worked', { success: false, me: null }],
  ['says nothing', null],
])('does not count a setting as saved when the backend %s', async (_, payload) => {
  const backend = startBackend()
  const saver = SettingSaver.of(createGraphQLEnvironment('graphql'), {})
  backend.control.answer(NAME, {
    times: 2,
    body: { data: { updateIsIncludeAsFriendSuggestionAllowed: payload } },
  })
  const [onSaved, onRefused] = [vi.fn(), vi.fn()]
  const choose = () =>
    saver.choose<Mutation>({ mutation, variables: { input: { isAllowed: true } }, onSaved }, onRefused)

  choose()
  saver.saveNow()
  await vi.waitFor(() => expect(onRefused).toHaveBeenCalledOnce())

  choose()
  saver.saveNow()
  await vi.waitFor(() => expect(onSaved).toHaveBeenCalledOnce())
  expect(backend.control.getReceived(NAME)).toHaveLength(3)
  expect(onRefused).toHaveBeenCalledOnce()
})

const hide = () => {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
}

it('still sends a choice when its page closes', async () => {
  const backend = startBackend()
  const saver = SettingSaver.of(createGraphQLEnvironment('graphql'), {})
  const options: (RequestInit | undefined)[] = []
  // The test window's `Request` does not keep the option `keepalive`.
  class ListedRequest extends Request {
    constructor(input: RequestInfo | URL, init?: RequestInit) {
      super(input, init)
      options.push(init)
    }
  }
  vi.stubGlobal('Request', ListedRequest)
  saver.choose<Mutation>({ mutation, variables: { input: { isAllowed: false } } }, () => {})
  hide()
  await vi.waitFor(() => expect(backend.control.getReceived(NAME)).toHaveLength(1))
  expect(options[0]).toMatchObject({ keepalive: true })
})

it.each([
  ['the app is hidden', hide],
  ['somebody logs out', SettingSaver.saveAll],
])(
  'saves a choice when %s, and does not let an earlier one that is still on its way undo it',
  async (_, leave) => {
    const backend = startBackend()
    const environment = createGraphQLEnvironment('graphql')
    const saver = SettingSaver.of(environment, {})
    const choose = (isAllowed: boolean) =>
      saver.choose<Mutation>({ mutation, variables: { input: { isAllowed } } }, () => {})
    const mine = backend.data.friends.byPerson.get('ada')
    const release = backend.control.hold(NAME)
    choose(true)
    saver.saveNow()
    await vi.waitFor(() => expect(backend.control.getReceived(NAME)).toHaveLength(1))
    choose(false)
    void leave(environment)
    await vi.waitFor(() => expect(mine.isIncludeAsFriendSuggestionAllowed).toBe(false))
    // Nothing more comes from an app that is closed.
    backend.control.answer(NAME, { never: true, times: 9 })
    release()
    await delay(50)
    expect(mine.isIncludeAsFriendSuggestionAllowed).toBe(false)
  },
)

it('saves a choice whose answer was lost once more, without telling anybody', async () => {
  const backend = startBackend()
  const saver = SettingSaver.of(createGraphQLEnvironment('graphql'), {})
  const [onRefused, onSaved] = [vi.fn(), vi.fn()]
  backend.control.answer(NAME, { status: 504, isDone: true })
  saver.choose<Mutation>({ mutation, variables: { input: { isAllowed: false } }, onSaved }, onRefused)
  saver.saveNow()
  await vi.waitFor(() => expect(onSaved).toHaveBeenCalledOnce())
  expect(onRefused).not.toHaveBeenCalled()
})

it('makes a choice wait for an earlier one for the same record, but not for others', async () => {
  const backend = startBackend()
  const environment = createGraphQLEnvironment('graphql')
  const setting = {}
  const answer = backend.control.hold(NAME)
  const save = (saver: SettingSaver) => {
    saver.choose<Mutation>({ mutation, variables: { input: { isAllowed: true } } }, () => {})
    saver.saveNow()
  }
  save(SettingSaver.of(environment, setting))
  await vi.waitFor(() => expect(backend.control.getReceived(NAME)).toHaveLength(1))
  save(SettingSaver.of(environment, { partOf: setting }))
  save(SettingSaver.of(environment, setting, 'another thing'))
  await vi.waitFor(() => expect(backend.control.getReceived(NAME)).toHaveLength(2))
  await delay(50)
  expect(backend.control.getReceived(NAME)).toHaveLength(2)
  answer()
  await vi.waitFor(() => expect(backend.control.getReceived(NAME)).toHaveLength(3))
})
