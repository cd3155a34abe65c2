import type { Backend } from '../backend/createBackend'
import { sendMutation } from '../backend/graphql/sendMutation'

/**
 * What somebody else does in a conversation:
 *
 *     const bruno = talkAs('bruno', backend, 'ada-bruno')
 *     await bruno.edit(bruno.say('Helo'), 'Hello')
 */
export function talkAs(person: string, backend: Backend, channelId: string) {
  const commit = (name: string, input: object): Promise<void> =>
    sendMutation(backend, person, name, { channelId, ...input })
  return {
    /** Returns the server id of the message, or of the last one if there are several. */
    say: (text: string, times?: number): string => backend.control.say(person, channelId, text, times),
    edit: (chatv2MessageId: string, content: string): Promise<void> =>
      commit('editMessage', {
        chatv2MessageId,
        content,
        markdown: content,
        mentionedUserIds: [],
        hashtagChannelIds: [],
      }),
    remove: (chatv2MessageId: string): Promise<void> =>
      commit('deleteMessage', { chatv2MessageId, pubnubTimetoken: '' }),
  }
}
