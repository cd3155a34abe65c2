import { graphql } from 'react-relay'
import type { UserSettingsPage_Query } from '@/__generated__/UserSettingsPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UINav } from '@/ui/slides/UINav'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavPane } from '@/ui/slides/UINavPane'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { SettingsItemId } from './SettingsItemId'

const SettingsMenu = lazyPart(() => import('./SettingsMenu'), UIDelayedSpinner)
const UserManageAccount = lazyPart(() => import('@/accounts/deletion/UserManageAccount'), UIDelayedSpinner)

interface Props {
  closePage: () => void
}

/** The menu of the settings. Each of its panes slides in over it. */
export function UserSettingsPage({ closePage }: Props) {
  const { t } = useTranslation()
  const { isInteractive } = useQuillmarPage()
  return (
    <UINav
      enableSwipebackOnSlides
      enableHardwareBack={isInteractive}
      hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.user['root|nav']}
    >
      <UINavSlides>
        <UINavSlide slideId={SettingsItemId.MANAGE_ACCOUNT}>
          {({ hideLastSlide }) => (
            <UINavPane title={t('MANAGE_ACCOUNT')} onClickBack={hideLastSlide}>
              <QueryView<UserSettingsPage_Query>
                query={graphql`
                  query UserSettingsPage_Query {
                    me {
                      ...UserManageAccount_me
                    }
                  }
                `}
                variables={{}}
                fetchPolicy="store-or-network"
              >
                {({ me }) => me && <UserManageAccount me={me} />}
              </QueryView>
            </UINavPane>
          )}
        </UINavSlide>
      </UINavSlides>
      <UINavOutlet>
        {({ showSlide }) => (
          <UINavPane title={t('SETTINGS')} onClickBack={closePage}>
            <SettingsMenu openPane={showSlide} />
          </UINavPane>
        )}
      </UINavOutlet>
    </UINav>
  )
}
