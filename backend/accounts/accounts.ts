import { omit } from 'es-toolkit'
import { Refusal } from '../graphql/Refusal'
import { pictureUrl } from '../images/images'
import type { Subject } from '../subject'
import { createCrowd } from './crowd'
import { getMultitude } from './multitude'
import { createPeople, type Person } from './people'
import { requireUser } from './requireUser'
import { searchUsers } from './searchUsers'
import { selfOnly } from './selfOnly'
import type { Session } from './sessions'
import { signInRoutes } from './sign-in/signInRoutes'

export interface Accounts {
  people: Person[]
  /** People who never sign in: they fill meetups, clubs and comment threads. */
  crowd: Person[]
  sessions: Session[]
}

/** Finds a person, who may also be one of the crowd or of the multitude. */
export function findUser({ people, crowd }: Accounts, id: string | null): Person | null {
  const isWanted = (person: Person) => person.id === id
  return people.find(isWanted) ?? crowd.find(isWanted) ?? getMultitude().find(isWanted) ?? null
}

/** Fields that only the person themselves may read. */
const PRIVATE_FIELDS = [
  'email',
  'hasSetOrvendaId',
  'shouldShowNux',
  'isSuperAdmin',
  'ageGroup',
  'featureFlags',
  'hasAcknowledgedReset',
  'resetData',
  'underDeletion',
  'punishmentStatus',
  'interactionHistory',
  'remoteConfigFlags',
] as const

export const accounts: Subject<Accounts> = {
  createData: () => ({ people: createPeople(), crowd: createCrowd(), sessions: [] }),
  fields: {
    Query: {
      me: (_source, _args, { caller }) => caller,
      userById: (_source, { id }, context) => {
        requireUser(context)
        return findUser(context.data.accounts, id)
      },
      users: (_source, { username }, context) => searchUsers(context.data, requireUser(context), username),
    },
    Mutation: {
      updateInteractionHistory(_source, { input }, context) {
        const me = requireUser(context)
        me.interactionHistory = { ...me.interactionHistory, ...input.interactionHistoryUpdate }
        return { me }
      },
      removeInteractionHistoryKey(_source, { input }, context) {
        const me = requireUser(context)
        if (input.userId !== me.id) throw new Refusal('You can only change your own history')
        me.interactionHistory = omit(me.interactionHistory, [input.key])
        return { user: me }
      },
    },
    User: {
      ...Object.fromEntries(PRIVATE_FIELDS.map((field) => [field, selfOnly((person) => person[field])])),
      avatarUrl: ({ portrait }: Person, _args, context) => pictureUrl(context, portrait),
    },
  },
  routes: signInRoutes,
}
