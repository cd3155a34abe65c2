import { graphql } from 'react-relay'
import type { AccountSetupFlowQR_Query } from '@/__generated__/AccountSetupFlowQR_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { ReturnToGameBanner } from '@/ui/pages/ReturnToGameBanner'
import { AccountSetupFlow, type AccountSetupFlowProps } from './AccountSetupFlow'
import styles from './AccountSetupFlowQR.module.css'

/** What a newcomer chooses before the app opens. */
export default function AccountSetupFlowQR(props: AccountSetupFlowProps) {
  return (
    <ReturnToGameBanner>
      <div className={styles.scene}>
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
            loading={<UIDelayedSpinner className={styles.loading} />}
            failure={() => <AccountSetupFlow {...props} me={null} query={null} />}
          >
            {(query) => <AccountSetupFlow {...props} me={query.me} query={query} />}
          </QueryView>
        </UIErrorBoundary>
      </div>
    </ReturnToGameBanner>
  )
}
