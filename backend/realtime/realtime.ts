import { createHash } from 'node:crypto'
import type { Accounts } from '../accounts/accounts'
import type { Person } from '../accounts/people'
import { selfOnly } from '../accounts/selfOnly'
import type { Subject } from '../subject'
import { CHAT_NAMESPACE, DEFAULT_NAMESPACE, Gateway, topicOfPerson } from './Gateway'

/** Always the same for a person, so that open pages can connect again after a restart of the backend. */
const createToken = ({ id }: Person) => createHash('sha256').update(`push gateway: ${id}`).digest('hex')

/** The person with this token. Undefined if it is invalid, or if all sessions of the person have ended. */
export const findPersonByToken = ({ people, sessions }: Accounts, token: string | null): Person | undefined =>
  people.find(
    (person) => createToken(person) === token && sessions.some(({ personId }) => personId === person.id),
  )

export const realtime: Subject<Gateway> = {
  createData: () => new Gateway(),
  fields: {
    Query: {
      defaultNamespace: () => DEFAULT_NAMESPACE,
      chatV2Namespace: () => CHAT_NAMESPACE,
    },
    User: { pushgatewayToken: selfOnly(createToken), topicId: selfOnly(topicOfPerson) },
  },
}
