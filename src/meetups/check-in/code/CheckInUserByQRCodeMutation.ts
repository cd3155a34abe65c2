import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CheckInUserByQRCodeMutation as Mutation } from '@/__generated__/CheckInUserByQRCodeMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const CheckInUserByQRCodeMutation = {
  /** Rejects with the whole error, whose code says what is wrong with the scanned QR code. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CheckInUserByQRCodeMutation($input: CheckInUserByQRCodeInput!) {
          checkInUserByQRCode(input: $input) {
            success
            event {
              members {
                totalCount
                edges {
                  node {
                    id
                    displayName
                    avatarUrl
                  }
                }
              }
              checkedInMembers {
                totalCount
                edges {
                  node {
                    id
                    displayName
                    avatarUrl
                  }
                }
              }
              id
            }
          }
        }
      `,
      variables: { input },
      rejectWith: 'error',
    }),
}
