import { expect, it } from 'vitest'
import {
  type GraphQLError,
  getPayloadErrorMessage,
  getTransportErrorMessage,
  hasPayloadError,
  SORRY_SOMETHING_WENT_WRONG,
} from './graphQLErrors'

const shown: GraphQLError = { message: 'The name is taken', extensions: { display: true } }
const hidden: GraphQLError = { message: 'Stack trace', extensions: { display: false } }

it.each([
  [[shown, hidden], shown.message],
  [[hidden, shown], SORRY_SOMETHING_WENT_WRONG],
  [[{ message: 'Bare' }], SORRY_SOMETHING_WENT_WRONG],
  [[], SORRY_SOMETHING_WENT_WRONG],
  [undefined, SORRY_SOMETHING_WENT_WRONG],
])('of the errors %j people read "%s"', (errors, message) => {
  expect(getPayloadErrorMessage('createClub', { createClub: { errors } })).toBe(message)
  expect(getTransportErrorMessage({ source: { errors } })).toBe(message)
  expect(hasPayloadError('createClub', { createClub: { errors } })).toBe(Boolean(errors?.length))
})

it.each([[undefined], [new Error('offline')]])(
  'a failure without an answer (%s) has the general text',
  (failure) => {
    expect(getTransportErrorMessage(failure)).toBe(SORRY_SOMETHING_WENT_WRONG)
  },
)
