import type { Environment, MutationParameters } from 'relay-runtime'
import { confirmAnswer } from '@/core/graphql/confirmAnswer'
import type { MutateConfig } from '@/core/graphql/mutate'
import { mutateInTurn } from '@/core/graphql/mutateInTurn'
import { fetchLobbyStatus } from './fetchLobbyStatus'

type Status = Awaited<ReturnType<typeof fetchLobbyStatus>>

/**
 * Sends a mutation that changes the person's status in team-up. If the response is lost, `isDone` tells from their
 * latest status whether the change was made.
 */
export const changeStatus = <Mutation extends MutationParameters>(
  environment: Environment,
  { isDone, ...config }: MutateConfig<Mutation> & { isDone: (status: Status) => boolean },
) =>
  confirmAnswer(environment, mutateInTurn<Mutation>(environment, { ...config, turn: 'team-up' }), async () =>
    isDone(await fetchLobbyStatus(environment)),
  )
