import { BOSSES } from '../../map/objects/kinds/words'
import type { StoredMessage } from '../messages/StoredMessage'
import { createMessages, type Line, readText } from './createMessages'
import { SMALL_TALK } from './SMALL_TALK'

const SECOND_MS = 1000

const TALKS = SMALL_TALK.trim()
  .split('\n\n')
  .map((talk) => talk.split('\n').map((line) => ({ speaker: 'ABC'.indexOf(line[0]!), text: line.slice(3) })))

const WORDS: Record<string, readonly string[]> = {
  boss: BOSSES,
  day: ['Monday', 'Saturday', 'Wednesday', 'Friday', 'Sunday'],
  place: ['mill', 'lake', 'fountain', 'harbour', 'bandstand', 'museum', 'old bridge', 'park', 'clock tower'],
}

/** Each talk has other words when it is repeated. */
const fillIn = (text: string, talk: number) =>
  text.replaceAll(/\{(\w+)\}/g, (_, name) => WORDS[name]![talk % WORDS[name]!.length]!)

/**
 * People talk in the morning and in the evening, most recently yesterday. Now and then, nobody writes for a few days.
 */
function getStart(talksLater: number, now: number): number {
  const daysAgo = 1 + Math.floor(talksLater / 2) + 3 * Math.floor(talksLater / 10)
  const hour = talksLater % 2 ? 8 : 18
  return new Date(now).setHours(hour - 24 * daysAgo, (talksLater * 17) % 60)
}

/**
 * What three people have written to each other, in this many messages. With `isCounted`, each message begins with its
 * number, so that people who scroll through thousands see where they are.
 */
export function createSmallTalk(
  channelId: string,
  people: readonly string[],
  count: number,
  now: number,
  isCounted = false,
): StoredMessage[] {
  const talks: Omit<Line, 'time'>[][] = []
  for (let left = count; left > 0; left -= talks.at(-1)!.length) {
    const number = talks.length
    const talk = TALKS[number % TALKS.length]!.slice(0, left).map(({ speaker, text }, index) => {
      // People take turns at beginning a talk.
      const senderId = people[(speaker + number) % people.length]!
      const { markdown, attachments } = readText(fillIn(text, number), `${channelId}-${number}`)
      return {
        senderId,
        markdown: isCounted ? `${count - left + index + 1}: ${markdown}` : markdown,
        attachments,
      }
    })
    talks.push(talk)
  }
  const lines = talks.flatMap((talk, number) => {
    const start = getStart(talks.length - 1 - number, now)
    return talk.map((line, index) => ({ time: start + index * (40 + (number % 90)) * SECOND_MS, ...line }))
  })
  return createMessages(channelId, lines)
}
