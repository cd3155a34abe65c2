import { graphql } from 'react-relay'
import type { AccountSetupFlowQR_Query } from '@/__generated__/AccountSetupFlowQR_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { AccountSetupFlow, type AccountSetupFlowProps } from './AccountSetupFlow'

/** What a newcomer chooses before the app opens. */
export default function AccountSetupFlowQR(props: AccountSetupFlowProps) {
  return (
    <UIErrorBoundary onRetry={(clearError) => clearError()}>
      <QueryView<AccountSetupFlowQR_Query>
        query={graphql`
          query AccountSetupFlowQR_Query {
            ...AccountSetupFlow_query
            me {
              ...AccountSetupFlow_me
              id
            }
          }
        `}
        variables={{}}
        fetchPolicy="store-and-network"
        loading={<UIDelayedSpinner />}
        failure={() => <AccountSetupFlow {...props} me={null} query={null} />}
      >
        {(query) => <AccountSetupFlow {...props} me={query.me} query={query} />}
      </QueryView>
    </UIErrorBoundary>
  )
}
