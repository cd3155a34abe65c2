import { delay } from 'es-toolkit'
import type { Backend } from '../createBackend'
import { changeText } from './messages/changeText'
import { reactToMessage } from './reactions/reactToMessage'

const CHANNEL = 'ada-bruno'

/** What Bruno says, whatever people write to him. He changes some of it afterwards. */
const ANSWERS: { emojiName?: string; text: string; changed?: string }[] = [
  { emojiName: ':wave:', text: 'Hey! I was just thinking of you.' },
  {
    emojiName: ':+1:',
    text: 'Sounds good to me.',
    changed: 'Sounds good to me. And I bring the sandwiches!',
  },
  { emojiName: ':joy:', text: 'I told Greta, and she had to sit down for a moment.' },
  { text: 'Give me a second, there is a duck on my shoe.', changed: 'The duck has left. Where were we?' },
  { emojiName: ':heart:', text: 'My tram is here. See you on Saturday!' },
]

/**
 * Gives people who write to Bruno somebody to talk to: he reacts, answers, changes what he has written, and falls
 * silent after a while. If somebody has signed in as Bruno, they speak for themselves.
 */
export function letBrunoAnswer({ data, control }: Backend): void {
  const answers = [...ANSWERS]
  let isAnswering = false

  data.messages.onMessage = async (message, channelId) => {
    const isSignedIn = [...data.realtime.connections].some(({ person }) => person.id === 'bruno')
    if (channelId !== CHANNEL || message.senderId === 'bruno' || isSignedIn || isAnswering) return
    const answer = answers.shift()
    if (!answer) return
    const { emojiName, text, changed } = answer
    isAnswering = true
    await delay(1500)
    if (emojiName) reactToMessage(data, CHANNEL, message, { userId: 'bruno', emojiName, isAdded: true })
    await delay(2500)
    const messageId = control.say('bruno', CHANNEL, text)
    isAnswering = false
    if (!changed) return
    await delay(4000)
    const written = data.messages.get(CHANNEL).findLast((message) => message.messageId === messageId)
    if (written) changeText(data, CHANNEL, written, { content: changed, markdown: changed })
  }
}
