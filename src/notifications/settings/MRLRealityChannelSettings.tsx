import { graphql } from 'react-relay'
import type { MRLRealityChannelSettings_me$key } from '@/__generated__/MRLRealityChannelSettings_me.graphql'
import type { MRLRealityChannelSettings_Query } from '@/__generated__/MRLRealityChannelSettings_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshOnReturn } from '@/core/graphql/useRefreshOnReturn'
import { useTranslation } from '@/core/i18n/useTranslation'
import { FloatingTabBarSpacer } from '@/core/navigation/tab-bar/FloatingTabBarSpacer'
import { logError } from '@/core/reporting/logError'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { useSaveSoon } from '@/ui/inputs/useSaveSoon'
import { UIPane } from '@/ui/pages/UIPane'
import TurnOnNotificationsPrompt from '../permission/TurnOnNotificationsPrompt'
import { usePushNotifications } from '../push/PushNotificationContext'
import { FlareSettings } from './FlareSettings'
import { UpdateUserMrlNotificationSettingsMutation } from './UpdateUserMrlNotificationSettingsMutation'

/** Whose flares the person is notified of, and who is notified of theirs. */
export default function MRLRealityChannelSettings() {
  return (
    <UIPane>
      <QueryView<MRLRealityChannelSettings_Query>
        query={graphql`
          query MRLRealityChannelSettings_Query {
            me {
              ...MRLRealityChannelSettings_me
            }
          }
        `}
        variables={{}}
      >
        {({ me }) => me && <Settings me={me} />}
      </QueryView>
    </UIPane>
  )
}

function Settings(props: { me: MRLRealityChannelSettings_me$key }) {
  const { t } = useTranslation()
  const { hasNotificationPermission } = usePushNotifications()
  const { notificationSettings } = useFragmentData(
    graphql`
      fragment MRLRealityChannelSettings_me on User {
        notificationSettings {
          beaconSameLitScope
          beaconNearMeScope
          outgoingFlareScope
        }
      }
    `,
    props.me,
  )
  useRefreshOnReturn()
  const saveSoon = useSaveSoon(UpdateUserMrlNotificationSettingsMutation, ({ message }) =>
    logError(
      'UpdateUserMrlNotificationSettingsMutation',
      'setNotificationSettings',
      'MRLRealityChannelSettings',
      message,
    ),
  )
  const refresh = useRefresh()
  if (!notificationSettings)
    return (
      <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')} reload={() => refresh()} />
    )
  return (
    <>
      {!hasNotificationPermission && <TurnOnNotificationsPrompt />}
      <FlareSettings scopes={notificationSettings} change={saveSoon} />
      <FloatingTabBarSpacer />
    </>
  )
}
