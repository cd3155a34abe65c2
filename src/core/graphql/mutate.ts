import { commitMutation, type Environment, type MutationConfig, type MutationParameters } from 'relay-runtime'
import { hasEnded } from './createGraphQLEnvironment'
import type { OperationMetadata } from './fetchGraphQL'
import { getFailureKind } from './getFailureKind'
import {
  DEFAULT_DISPLAY_ERROR,
  type GraphQLError,
  getDisplayMessage,
  getFirstError,
  REFUSAL_WITHOUT_REASON,
} from './graphQLErrors'
import { trackMutation } from './unansweredMutations'

/** What a refused mutation rejects with. */
const REASONS = {
  /** The message if it is written for people, otherwise the general one. */
  displayMessage: getDisplayMessage,
  /** The whole error, for callers that need its codes. */
  error: (error: GraphQLError) => error,
}

/** Relay's own options, and ours. */
export type MutateConfig<Mutation extends MutationParameters> = Omit<
  MutationConfig<Mutation>,
  'cacheConfig' | 'configs' | 'onCompleted' | 'onError' | 'onUnsubscribe' | 'optimisticResponse'
> &
  Pick<OperationMetadata, 'disableMutationInvalidation' | 'httpOptions' | 'pushedFields'> & {
    /** Shown until the real one comes. */
    optimisticResponse?: Mutation extends { rawResponse: infer Response }
      ? Response
      : 'The mutation needs @raw_response_type'
    rejectWith?: keyof typeof REASONS
    /** For payloads with a `success` field: anything but true counts as a refusal. */
    mustSucceed?: boolean
  }

/** The mutation's one root field. */
export type Payload<Mutation extends MutationParameters> = Mutation['response'][keyof Mutation['response']]

/**
 * Sends a mutation and resolves to the payload, its one root field. Rejects if the payload holds an error, or if there
 * is no payload because of one.
 */
export const mutate = <Mutation extends MutationParameters>(
  environment: Environment,
  {
    rejectWith = 'displayMessage',
    mustSucceed = false,
    disableMutationInvalidation,
    httpOptions,
    pushedFields,
    ...config
  }: MutateConfig<Mutation>,
): Promise<Payload<Mutation>> => {
  const answer = new Promise<Payload<Mutation>>((resolve, reject) => {
    const refuse = (error: GraphQLError = DEFAULT_DISPLAY_ERROR) => reject(REASONS[rejectWith](error))
    if (hasEnded(environment)) return refuse()
    commitMutation(environment, {
      ...config,
      cacheConfig: { metadata: { disableMutationInvalidation, httpOptions, pushedFields } },
      onCompleted(response, errors) {
        const [payload] = Object.values(response) as [{ errors?: GraphQLError[]; success?: boolean } | null]
        const error = payload ? payload.errors?.[0] : errors?.[0]
        if (error) refuse(error as GraphQLError)
        else if (mustSucceed && !payload?.success) refuse(REFUSAL_WITHOUT_REASON)
        else resolve(payload as Payload<Mutation>)
      },
      // Only a refusal is about the request itself. Any other error means nothing to people.
      onError: (failure) =>
        refuse(getFailureKind(failure) === 'refused' ? getFirstError(failure) : undefined),
    } as MutationConfig<Mutation>)
  })
  return disableMutationInvalidation ? answer : trackMutation(answer)
}
