import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { GenerateMeetupCheckInQRCodeMutation as Mutation } from '@/__generated__/GenerateMeetupCheckInQRCodeMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

type Payload = NonNullable<Mutation['response']['generateMeetupCheckInQRCode']>

export type MeetupCheckInQRCode = Payload['qrCode']

export const GenerateMeetupCheckInQRCodeMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation GenerateMeetupCheckInQRCodeMutation($input: GenerateMeetupCheckInQRCodeInput!) {
          generateMeetupCheckInQRCode(input: $input) {
            qrCode {
              id
              expirationTime
              payload {
                __typename
                ... on MeetupCheckInQRCodePayload {
                  eventId
                }
              }
            }
          }
        }
      `,
      variables: { input },
    }),
}
