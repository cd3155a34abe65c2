import type { Backend } from '../backend/createBackend'
import { sendOperation } from '../backend/graphql/sendOperation'

/**
 * What somebody else does in a conversation:
 *
 *     const bruno = talkAs('bruno', backend, 'ada-bruno')
 *     await bruno.edit(await bruno.write('Helo'), 'Hello')
 *
 * A browser loads the people's pictures from the origin.
 */
export function talkAs(person: string, backend: Backend, channelId: string, origin?: string) {
  const commit = async (name: string, inputType: string, input: object, result = '__typename') => {
    const mutation = `mutation Talk($input: ${inputType}!) { ${name}(input: $input) { ${result} } }`
    const { data, errors } = await sendOperation(
      backend,
      mutation,
      { input: { channelId, ...input } },
      { as: person, origin },
    )
    if (errors) throw new Error(errors[0].message)
    return data[name]
  }
  return {
    /** Gives the server id of the message. */
    async write(content: string, sentAt = Date.now()): Promise<string> {
      const id = `quillmar-chat-message:${crypto.randomUUID()}`
      const metadata = { markdown: content }
      const payload = { id, version: '1.2', messageType: 'markdown', content, metadata, sentAt }
      const sent = await commit('sendDirectMessage', 'SendDirectMessageInput', { payload }, 'chatv2MessageId')
      return sent.chatv2MessageId
    },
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
