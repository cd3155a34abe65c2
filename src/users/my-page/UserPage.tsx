import { graphql } from 'react-relay'
import type { UserPage_Query } from '@/__generated__/UserPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { UserRoutes } from '@/core/navigation/routes/routePatterns'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UITabPane } from '@/ui/pages/UITabPane'
import { PageSlides } from '@/ui/slides/PageSlides'
import { SETTINGS_SLIDES } from '../settings/SETTINGS_SLIDES'
import { SettingsButton } from './SettingsButton'

export const UserPageMainContent = lazyPart(() => import('./UserPageMainContent'), UIDelayedSpinner)

export function UserPage() {
  const { t } = useTranslation()
  return (
    <PageSlides
      root={UserRoutes.profile}
      slides={SETTINGS_SLIDES}
      hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.user.root}
    >
      <UITabPane title={t('PROFILE')}>
        <SettingsButton />
        <QueryView<UserPage_Query>
          query={graphql`
          query UserPage_Query {
            me {
              ...UserPageMainContent_me
            }
          }
        `}
          variables={{}}
          failure={(retry) => (
            <ErrorPanel errorMessage={t('SORRY_WE_HAD_TROUBLE_LOADING_PROFILE')} reload={retry} />
          )}
        >
          {({ me }) => me && <UserPageMainContent me={me} />}
        </QueryView>
      </UITabPane>
    </PageSlides>
  )
}
