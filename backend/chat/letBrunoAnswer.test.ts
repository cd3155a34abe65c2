// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createBackend } from '../createBackend'
import { letBrunoAnswer } from './letBrunoAnswer'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('has Bruno react, answer, correct himself and fall silent', async () => {
  const backend = createBackend()
  const { control, data } = backend
  letBrunoAnswer(backend)
  const talk = async (text: string) => {
    const before = data.messages.get('ada-bruno').length
    control.say('ada', 'ada-bruno', text)
    await vi.runAllTimersAsync()
    const [mine, his] = data.messages.get('ada-bruno').slice(before)
    return {
      reactions: [...mine!.reactions.values()],
      hasAnswered: Boolean(his),
      isChanged: his?.hasBeenEdited,
    }
  }
  expect(await talk('Hello')).toEqual({ reactions: [['bruno']], hasAnswered: true, isChanged: false })
  expect(await talk('Shall we go?')).toEqual({ reactions: [['bruno']], hasAnswered: true, isChanged: true })
  for (const text of ['One', 'Two', 'Three']) expect(await talk(text)).toMatchObject({ hasAnswered: true })
  expect(await talk('Are you there?')).toMatchObject({ reactions: [], hasAnswered: false })
})
