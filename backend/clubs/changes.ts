import { randomUUID } from 'node:crypto'
import { GraphQLErrorCode } from '../../src/core/graphql/GraphQLErrorCode'
import { requireUser } from '../accounts/requireUser'
import { forgetMentions } from '../chat/unread'
import { Refusal } from '../graphql/Refusal'
import type { Fields } from '../graphql/resolveFields'
import { savePicture } from '../images/images'
import { isInappropriate } from '../isInappropriate'
import { readPlace } from '../location/readPlace'
import type { Context } from '../subject'
import { type Club, createClub, getRole } from './Club'
import { endInvites } from './endInvites'
import { getClub, getManagedClub } from './findClub'
import { publishClubChange, publishNewMembership } from './publishClubChange'

interface Input {
  placeId?: string | null
  avatarFile?: File | null
  visibility: string
  location: string
  address: string
  disableChannelCreation: boolean
  onlyAllowAdminsToCreateEvents: boolean
  game?: string | null
  createdByCommunityAmbassador: boolean
}

/** For each game, the mark that somebody with a badge gives their club. */
const GRANTS: Record<string, Record<string, string>> = {
  MRL: {
    MRL_COMMUNITY_AMBASSADOR: 'MARKED_CA_CLUB',
    COMMUNITY_LEADER: 'MARKED_CL_CLUB',
    PLAY_MORLET: 'MARKED_PLAY_MORLET_CLUB',
  },
  GRIMH: { GRIMH_COMMUNITY_AMBASSADOR: 'MARKED_GRIMH_CA_CLUB' },
}

/** The mark of the game's programme that the caller belongs to. */
const getMark = (context: Context, { game, createdByCommunityAmbassador }: Input): string[] =>
  createdByCommunityAmbassador
    ? context.data.badges
        .get(requireUser(context).id)
        .badges.flatMap(({ alias }) => GRANTS[game ?? '']?.[alias] ?? [])
        .slice(0, 1)
    : []

/** Whether the made-up moderation forbids a home base there. */
const isRestricted = (address: string): boolean => /\b(prison|barracks)\b/i.test(address)

/** The made-up moderation recognises bad pictures by a word inside the file. */
async function isBadPicture(file: File | null | undefined): Promise<boolean> {
  return Boolean(file) && Buffer.from(await file!.arrayBuffer()).includes('inappropriate')
}

/** Throws if something is wrong with the contents of a club. */
async function checkContents(name: string, { address, avatarFile }: Input): Promise<void> {
  const { length } = name.trim()
  if (length < 3 || length > 30) {
    throw new Refusal('The name of a group has 3 to 30 characters', {
      code: GraphQLErrorCode.INVALID_COMMUNITY_NAME,
    })
  }
  const findings: [isWrong: boolean, code: number][] = [
    [isInappropriate(name), GraphQLErrorCode.INAPPROPRIATE_NAME],
    [isRestricted(address), GraphQLErrorCode.RESTRICTED_LOCATION],
    [isInappropriate(address), GraphQLErrorCode.INAPPROPRIATE_ADDRESS],
    [await isBadPicture(avatarFile), GraphQLErrorCode.INAPPROPRIATE_PHOTO],
  ]
  const subCodes = findings.filter(([isWrong]) => isWrong).map(([, code]) => code)
  if (!subCodes.length) return
  throw new Refusal('The contents of the group are refused', {
    code: GraphQLErrorCode.CLUB_VALIDATION_FAILED,
    subCodes,
  })
}

const toClub = (input: Input) => ({
  isPrivate: input.visibility === 'private',
  place: readPlace(input.location || null) ?? undefined,
  address: input.address,
  disableChannelCreation: input.disableChannelCreation,
  onlyAllowAdminsToCreateEvents: input.onlyAllowAdminsToCreateEvents,
  game: input.game ?? '',
})

const savePhoto = async ({ data }: Context, file: File | null | undefined) =>
  file ? await savePicture(data.images, file) : null

export const changeMutations: Fields['Mutation'] = {
  async createClub(_source, { input }, context) {
    const me = requireUser(context)
    await checkContents(input.name, input)
    const club = createClub(input.name.trim(), 0, {
      ...toClub(input),
      id: randomUUID(),
      creatorId: me.id,
      memberIds: [],
      photoId: await savePhoto(context, input.avatarFile),
      badgeGrants: getMark(context, input),
    })
    // The owner can add the others.
    club.channels.length = 1
    context.data.clubs.push(club)
    publishNewMembership(context.data, me.id)
    return { me, club }
  },
  async updateClub(_source, { input }, context) {
    const refusal = 'Only its owner and admins change the group'
    const club = getManagedClub(context, input.clubId, 'MANAGE_CLUB', refusal)
    await checkContents(input.newName, input)
    const photoId = input.updatePhoto ? await savePhoto(context, input.avatarFile) : club.photoId
    const isMarked = club.badgeGrants.length > 0
    const keepsMark = input.createdByCommunityAmbassador === isMarked && input.game === club.game
    Object.assign(club, {
      ...toClub(input),
      name: input.newName.trim(),
      photoId,
      badgeGrants: keepsMark ? club.badgeGrants : getMark(context, input),
    } satisfies Partial<Club>)
    publishClubChange(context.data, club)
    return { club }
  },
  deleteClub(_source, { input }, context) {
    const me = requireUser(context)
    const { data } = context
    // If the response was lost and the app asks again, the group is deleted already.
    if (!data.clubs.some(({ id }) => id === input.clubId)) return { me }
    const club = getClub(context, input.clubId)
    if (getRole(club, me.id) !== 'Owner')
      throw new Refusal('Only its owner can delete the group', {
        code: GraphQLErrorCode.INSUFFICIENT_PERMISSIONS,
        display: true,
      })
    data.clubs.splice(data.clubs.indexOf(club), 1)
    endInvites(data, ({ clubId }) => clubId === club.id)
    for (const meetup of [...data.meetups.known.values()].filter(({ clubId }) => clubId === club.id)) {
      data.meetups.known.delete(meetup.id)
      data.mapObjects.placed.delete(meetup.id)
    }
    forgetMentions(data, club.channels, club.memberIds)
    publishClubChange(data, club)
    return { me }
  },
}
