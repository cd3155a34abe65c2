import type { ReactNode } from 'react'
import type { GraphQLTaggedNode, OperationType } from 'relay-runtime'
import type { LatLng } from '@/core/geo/LatLng'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useLeaveGameCheck } from '@/map/objects/cards/parts/useLeaveGameCheck'
import { EventDetailsProvider } from '@/meetups/card/lazyCards'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { UISpinner } from '@/ui/text/UISpinner'
import { ActivityCenterErrorState } from '../frame/states/ActivityCenterErrorState'
import { ActivityCenterLocationGate } from '../frame/states/ActivityCenterLocationGate'
import styles from './LocatedEvents.module.css'

interface Props<Query extends OperationType> {
  query: GraphQLTaggedNode
  getVariables: (position: LatLng) => Query['variables']
  /** Draws the list. */
  children: (data: Query['response']) => ReactNode
}

/** A page of meetups near the person. It looks up the position each time it opens. */
export function LocatedEvents<Query extends OperationType>({ query, getVariables, children }: Props<Query>) {
  const { t } = useTranslation()
  const mayLeave = useLeaveGameCheck()
  const loading = (
    <div className={styles.spinner}>
      <UISpinner size={48} color="dark" />
    </div>
  )
  return (
    <UIErrorBoundary>
      <ActivityCenterLocationGate loading={loading}>
        {(position) => (
          <EventDetailsProvider onBeforeAction={mayLeave}>
            <QueryView<Query>
              query={query}
              variables={getVariables(position)}
              loading={loading}
              failure={(retry) => (
                <ActivityCenterErrorState
                  errorMessage={t('ACTIVITY_CENTER_PAGE_LOAD_ERROR')}
                  buttonText={t('RELOAD')}
                  onButtonClick={retry}
                />
              )}
            >
              {children}
            </QueryView>
          </EventDetailsProvider>
        )}
      </ActivityCenterLocationGate>
    </UIErrorBoundary>
  )
}
