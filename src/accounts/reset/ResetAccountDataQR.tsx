import { graphql } from 'react-relay'
import type { ResetAccountDataQR_Query } from '@/__generated__/ResetAccountDataQR_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ReturnToGameBanner } from '@/ui/pages/ReturnToGameBanner'
import { ResetAccountData } from './ResetAccountData'

interface Props {
  /** Checks the session again. Opens the app, or the next screen that the account still needs. */
  proceedToNextSequenceInApp: () => Promise<void>
}

/** Lets a person replace an id or a name that they have lost. */
export default function ResetAccountDataQR({ proceedToNextSequenceInApp }: Props) {
  return (
    <ReturnToGameBanner>
      <QueryView<ResetAccountDataQR_Query>
        query={graphql`
          query ResetAccountDataQR_Query {
            me {
              id
              ...ResetAccountData_me
            }
          }
        `}
        variables={{}}
        fetchPolicy="store-and-network"
      >
        {({ me }) =>
          me && <ResetAccountData me={me} proceedToNextSequenceInApp={proceedToNextSequenceInApp} />
        }
      </QueryView>
    </ReturnToGameBanner>
  )
}
