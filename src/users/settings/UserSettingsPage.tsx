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

/** What each pane shows. Its id is also the key of its title. */
const PANES = {
  [SettingsItemId.EMAIL_NOTIFICATIONS]: lazyPart(
    () => import('@/notifications/emails/UserEmailSettings'),
    UIDelayedSpinner,
  ),
  [SettingsItemId.MANAGE_ACCOUNT]: lazyPart(
    () => import('@/accounts/deletion/UserManageAccount'),
    UIDelayedSpinner,
  ),
}

interface Props {
  close: () => void
}

/** The menu of the settings. Each of its panes slides in over it. */
export default function UserSettingsPage({ close }: Props) {
  const { t } = useTranslation()
  const { isInteractive } = useQuillmarPage()
  return (
    <UINav
      enableSwipebackOnSlides
      enableHardwareBack={isInteractive}
      hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.user['root|nav']}
    >
      <UINavSlides>
        {Object.entries(PANES).map(([id, Content]) => (
          <UINavSlide key={id} slideId={id}>
            {({ hideLastSlide }) => (
              <UINavPane title={t(id)} onClickBack={hideLastSlide}>
                <QueryView<UserSettingsPage_Query>
                  query={graphql`
                    query UserSettingsPage_Query {
                      me {
                        ...UserEmailSettings_me
                        ...UserManageAccount_me
                      }
                    }
                  `}
                  variables={{}}
                  fetchPolicy="store-or-network"
                >
                  {({ me }) => me && <Content me={me} />}
                </QueryView>
              </UINavPane>
            )}
          </UINavSlide>
        ))}
      </UINavSlides>
      <UINavOutlet>
        {({ showSlide }) => (
          <UINavPane title={t('SETTINGS')} onClickBack={close}>
            <SettingsMenu openPane={showSlide} />
          </UINavPane>
        )}
      </UINavOutlet>
    </UINav>
  )
}
