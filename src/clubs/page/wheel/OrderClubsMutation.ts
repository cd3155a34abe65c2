import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { OrderClubsMutation as Mutation } from '@/__generated__/OrderClubsMutation.graphql'
import { mutateInTurn } from '@/core/graphql/mutateInTurn'

export const OrderClubsMutation = {
  /** Stores the order of all the person's groups. */
  commit: (environment: Environment, clubIds: readonly string[]) =>
    mutateInTurn<Mutation>(environment, {
      mutation: graphql`
        mutation OrderClubsMutation($input: OrderClubsInput!) {
          orderClubs(input: $input) {
            success
          }
        }
      `,
      variables: { input: { entries: clubIds.map((clubId) => ({ clubId })) } },
      mustSucceed: true,
      // Somebody may close the app right after a drag.
      httpOptions: { keepalive: true },
    }),
}
