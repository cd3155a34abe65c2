import { graphql } from 'react-relay'
import type { MRLRealityChannelSettings_me$key } from '@/__generated__/MRLRealityChannelSettings_me.graphql'
import type { MRLRealityChannelSettings_Query } from '@/__generated__/MRLRealityChannelSettings_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { FloatingTabBarSpacer } from '@/core/navigation/tab-bar/FloatingTabBarSpacer'
import { logError } from '@/core/reporting/logError'
import { ToggleGroup } from '@/ui/inputs/ToggleGroup'
import { useSaveSoon } from '@/ui/inputs/useSaveSoon'
import { UIPane } from '@/ui/pages/UIPane'
import TurnOnNotificationsPrompt from '../permission/TurnOnNotificationsPrompt'
import { usePushNotifications } from '../push/PushNotificationContext'
import { NotificationScope } from './NotificationScope'
import { NotificationSettingsGroup } from './NotificationSettingsGroup'
import { UpdateUserMrlNotificationSettingsMutation } from './UpdateUserMrlNotificationSettingsMutation'

/** Whose flares the person wants to hear of, and who hears of theirs. */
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
        {({ me }) => me && <FlareSettings me={me} />}
      </QueryView>
    </UIPane>
  )
}

function FlareSettings(props: { me: MRLRealityChannelSettings_me$key }) {
  const { t } = useTranslation()
  const { hasNotificationPermission } = usePushNotifications()
  const { id, notificationSettings: scopes } = useFragmentData(
    graphql`
      fragment MRLRealityChannelSettings_me on User {
        id
        notificationSettings {
          beaconSameLitScope
          beaconNearMeScope
          outgoingFlareScope
        }
      }
    `,
    props.me,
  )
  const saveSoon = useSaveSoon(UpdateUserMrlNotificationSettingsMutation, ({ message }) =>
    logError(
      'UpdateUserMrlNotificationSettingsMutation',
      'setNotificationSettings',
      'MRLRealityChannelSettings',
      message,
    ),
  )

  if (!scopes) return null
  const change = (changed: Partial<typeof scopes>) => saveSoon(id, { ...scopes, ...changed })

  const circles = [
    { name: t('MY_FRIENDS_ONLY'), value: NotificationScope.FRIENDS },
    { name: t('ANYONE'), value: NotificationScope.ANYONE },
  ]
  /** Props for a setting about other people's flares. Without the notification permission it shows as off. */
  const incoming = (scope: string) => ({
    toggleable: true,
    disabled: !hasNotificationPermission,
    value: hasNotificationPermission ? scope : NotificationScope.NONE,
    disabledValue: NotificationScope.NONE,
    options: circles,
  })
  return (
    <>
      {!hasNotificationPermission && <TurnOnNotificationsPrompt />}
      {/* Each switch remembers its first value, so it is mounted anew when the permission changes that value. */}
      <NotificationSettingsGroup key={String(hasNotificationPermission)} name={t('FLARES')}>
        <ToggleGroup
          label={t('SOMEONE_LIGHTS_A_FLARE_NEAR_ME')}
          {...incoming(scopes.beaconNearMeScope)}
          onOptionChanged={(beaconNearMeScope) => change({ beaconNearMeScope })}
        />
        <ToggleGroup
          label={t('SOMEONE_LIGHTS_A_FLARE_I_HAVE_LIT')}
          {...incoming(scopes.beaconSameLitScope)}
          onOptionChanged={(beaconSameLitScope) => change({ beaconSameLitScope })}
        />
        <ToggleGroup
          label={t('OUTGOING_FLARE')}
          value={scopes.outgoingFlareScope}
          options={[{ name: t('NOBODY'), value: NotificationScope.NONE }, ...circles]}
          onOptionChanged={(outgoingFlareScope) => change({ outgoingFlareScope })}
        />
      </NotificationSettingsGroup>
      <FloatingTabBarSpacer />
    </>
  )
}
