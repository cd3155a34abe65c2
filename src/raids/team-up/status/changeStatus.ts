import type { Environment, MutationParameters } from 'relay-runtime'
import type { MutateConfig } from '@/core/graphql/mutate'
import { mutateInTurn } from '@/core/graphql/mutateInTurn'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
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
  verifyOnFailure(
    environment,
    mutateInTurn<Mutation>(environment, { ...config, turn: 'team-up' }),
    async () => isDone(await fetchLobbyStatus(environment)),
  )
