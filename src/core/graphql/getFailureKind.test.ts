import { expect, it } from 'vitest'
import { GraphQLFailure } from './GraphQLFailure'
import { getFailureKind } from './getFailureKind'
import { DEFAULT_DISPLAY_ERROR, REFUSAL_WITHOUT_REASON } from './graphQLErrors'

const answer = (status: number | undefined, extensions?: object, message = 'x') =>
  new GraphQLFailure('Query', { status, source: { errors: [{ message, extensions }] } })

it.each([
  ['no answer', new GraphQLFailure('Query', {}), 'outOfReach'],
  ['a server that fails, whatever it says', answer(503, { code: 7 }), 'outOfReach'],
  ['a server with too much to do', answer(429), 'outOfReach'],
  ['an internal error', answer(undefined), 'outOfReach'],
  ['one with the marks that every error gets', answer(undefined, { display: false, code: 0 }), 'outOfReach'],
  ['one with its HTTP status as the code', answer(undefined, { display: false, code: 500 }), 'outOfReach'],
  ['what a mutation rejects with for such an error', DEFAULT_DISPLAY_ERROR, 'outOfReach'],
  ['a session that is over, whatever it says', answer(401, { code: 401 }), 'sessionOver'],
  ['a ban', answer(403), 'sessionOver'],
  ['an error with a code', answer(undefined, { code: 100 }), 'refused'],
  ['an error for the app', answer(undefined, { display: false }), 'refused'],
  ['what has been deleted', answer(undefined, undefined, 'pq: row not found'), 'refused'],
  ['an invalid request', answer(400), 'refused'],
  ['a mutation without success', REFUSAL_WITHOUT_REASON, 'refused'],
  ['an error in the app itself', new TypeError(), undefined],
])('%s', (_, failure, kind) => expect(getFailureKind(failure)).toBe(kind))
