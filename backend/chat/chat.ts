import { GraphQLErrorCode } from '../../src/core/graphql/GraphQLErrorCode'
import type { Person } from '../accounts/people'
import { signedIn } from '../accounts/signedIn'
import { Refusal } from '../graphql/Refusal'
import { toConnection } from '../graphql/toConnection'
import { pictureUrl, savePicture } from '../images/images'
import type { Subject } from '../subject'

interface Channel {
  id: string
  name: string
  photoId: string | null
  memberIds: string[]
}

export const chat: Subject<{ channels: Channel[] }> = {
  createData: () => ({
    channels: [
      { id: 'sunday-walkers', name: 'Sunday walkers', photoId: 'places/mill', memberIds: ['ada', 'bruno'] },
      { id: 'lake-crew', name: 'Lake crew', photoId: 'places/lake', memberIds: ['ada', 'cleo'] },
      { id: 'after-work', name: 'After work', photoId: null, memberIds: ['ada', 'bruno', 'farid'] },
    ],
  }),
  fields: {
    Mutation: {
      async updateDMChannel(_source, { input }, context) {
        const { id } = signedIn(context)
        const { chat, images } = context.data
        const channel = chat.channels.find(({ id }) => id === input.channelId)
        if (!channel?.memberIds.includes(id)) throw new Refusal('You are not in this conversation')

        const name = input.newName.trim()
        if (name !== channel.name && (name.length < 3 || name.length > 30)) {
          throw new Refusal('A group name has 3 to 30 characters', {
            code: GraphQLErrorCode.INVALID_GROUP_NAME,
            display: true,
          })
        }
        if (input.updatePhoto) {
          channel.photoId = input.avatarFile ? await savePicture(images, input.avatarFile) : null
        }
        channel.name = name
        return { channel }
      },
    },
    Query: {
      unreadMentionsCount: (_source, _args, context) => signedIn(context).unreadMentionsCount,
      unreadDirectMessagesCount: (_source, _args, context) => signedIn(context).unreadDirectMessagesCount,
    },
    User: {
      dmChannelsConnection: ({ id }: Person, page, { data }) =>
        toConnection(
          data.chat.channels.filter(({ memberIds }) => memberIds.includes(id)),
          page,
        ),
    },
    Channel: {
      type: ({ type, memberIds }: Channel & { type?: string }) =>
        type ?? (memberIds.length > 2 ? 'dm_group' : 'dm_one_one'),
      avatarUrl: ({ photoId }: Channel, _args, context) => photoId && pictureUrl(context, photoId),
    },
  },
}
