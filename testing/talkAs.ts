import type { Backend } from '../backend/createBackend'
import { sendOperation } from '../backend/graphql/sendOperation'

/**
 * What somebody else does in a conversation:
 *
 *     const bruno = talkAs('bruno', backend, 'ada-bruno')
 *     await bruno.edit(bruno.say('Helo'), 'Hello')
 */
export function talkAs(person: string, backend: Backend, channelId: string) {
  const commit = async (name: string, inputType: string, input: object) => {
    const mutation = `mutation Talk($input: ${inputType}!) { ${name}(input: $input) { __typename } }`
    const variables = { input: { channelId, ...input } }
    const { errors } = await sendOperation(backend, mutation, variables, { as: person })
    if (errors) throw new Error(errors[0].message)
  }
  return {
    /** Gives the server id of the message, of the last one if there are several. */
    say: (text: string, times?: number): string => backend.control.say(person, channelId, text, times),
    edit: (chatv2MessageId: string, content: string): Promise<void> =>
      commit('editMessage', 'EditMessageInput', {
        chatv2MessageId,
        content,
        markdown: content,
        mentionedUserIds: [],
        hashtagChannelIds: [],
      }),
    remove: (chatv2MessageId: string): Promise<void> =>
      commit('deleteMessage', 'DeleteMessageInput', { chatv2MessageId, pubnubTimetoken: '' }),
  }
}
