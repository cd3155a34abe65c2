import type { StoredMessage } from '../messages/StoredMessage'
import { createMessages, createPhoto } from './createMessages'

const MINUTE_MS = 60_000

/** How long Ada has been away. She has not read anything newer. */
export const ADA_AWAY_MS = 45 * MINUTE_MS

/** The conversation that people look at first. */
export function createAdaAndBruno(channelId: string, now: number): StoredMessage[] {
  const yesterday = (minutes: number) => new Date(now).setHours(-24 + 17, minutes, 0, 0)
  const ago = (minutes: number) => now - minutes * MINUTE_MS
  return createMessages(channelId, [
    {
      senderId: 'ada',
      time: yesterday(0),
      markdown: 'Hey Bruno! Are you coming to the harbour walk on Saturday?',
    },
    {
      senderId: 'bruno',
      time: yesterday(2),
      markdown: 'Of course! I still need a Glimmerfin, and they love the water.',
    },
    { senderId: 'bruno', time: yesterday(3), markdown: 'Is Greta coming, too?' },
    {
      senderId: 'ada',
      time: yesterday(7),
      markdown: 'She is! She knows a place for breakfast, right beside the old mill.',
      reactions: { ':yum:': ['bruno'] },
    },
    {
      senderId: 'ada',
      time: yesterday(9),
      markdown: 'Then it’s **ten o’clock at the mill**, rain or shine.',
      hasBeenEdited: true,
      pinnedById: 'bruno',
    },
    { senderId: 'bruno', time: yesterday(10), markdown: 'I pin that, or I will be late again.' },
    {
      senderId: 'bruno',
      time: yesterday(52),
      markdown: 'I just walked past it. This one?',
      attachments: [createPhoto('old mill', 'ada-bruno')],
      reactions: { ':heart:': ['ada'], ':sunny:': ['ada', 'bruno'] },
    },
    { senderId: 'ada', time: yesterday(55), markdown: 'That’s the one! Look at that light 😍' },
    { senderId: 'ada', time: ago(58), markdown: 'How did the raid go last night?' },
    {
      senderId: 'bruno',
      time: ago(37),
      markdown: 'We won with three seconds left. My hands are still shaking 😅',
    },
    { senderId: 'bruno', time: ago(36), markdown: 'You have to join us next time!' },
    {
      senderId: 'bruno',
      time: ago(34),
      markdown: 'And bring Greta. Nobody has a team like hers.',
    },
  ])
}
