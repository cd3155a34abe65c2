import type { ComponentProps } from 'react'
import { graphql } from 'react-relay'
import type {
  UserNotificationSettings_me$data,
  UserNotificationSettings_me$key,
} from '@/__generated__/UserNotificationSettings_me.graphql'
import type { UserNotificationSettings_Query } from '@/__generated__/UserNotificationSettings_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshOnReturn } from '@/core/graphql/useRefreshOnReturn'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isStandalone } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { useBackgroundLocation } from '@/location/background/BackgroundLocationContext'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { useSaveSoon } from '@/ui/inputs/useSaveSoon'
import { UISpacer } from '@/ui/text/UISpacer'
import TurnOnNotificationsPrompt from '../permission/TurnOnNotificationsPrompt'
import { usePushNotifications } from '../push/PushNotificationContext'
import { BackgroundLocationNote } from './BackgroundLocationNote'
import { FlareSettings } from './FlareSettings'
import { NotificationScope } from './NotificationScope'
import { NotificationSettingsGroup } from './NotificationSettingsGroup'
import { NotificationSourcePicker } from './NotificationSourcePicker'
import { NotificationToggle } from './NotificationToggle'
import { UpdateUserNotificationSettingsMutation } from './UpdateUserNotificationSettingsMutation'
import { useScopeOptions } from './useScopeOptions'

type Settings = NonNullable<UserNotificationSettings_me$data['notificationSettings']>

const reportFailure = ({ message }: { message: string }) =>
  logError(
    'UpdateUserNotificationSettings',
    'updateUserNotificationSettings',
    'UserNotificationSettings',
    message,
  )

/** What the person wants to be notified of, and by which app. */
export default function UserNotificationSettings() {
  return (
    <QueryView<UserNotificationSettings_Query>
      query={graphql`
        query UserNotificationSettings_Query {
          me {
            ...UserNotificationSettings_me
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-and-network"
    >
      {({ me }) => me && <SettingsOfPerson me={me} />}
    </QueryView>
  )
}

function SettingsOfPerson(props: { me: UserNotificationSettings_me$key }) {
  const { t } = useTranslation()
  const { hasNotificationPermission } = usePushNotifications()
  const { updatePreferences } = useBackgroundLocation()
  const scopeOptions = useScopeOptions()
  const { notificationSettings: settings, ...me } = useFragmentData(
    graphql`
      fragment UserNotificationSettings_me on User {
        ...NotificationSourcePicker_me
        # All of them, also those that have no row: they are saved together.
        notificationSettings {
          groupInvitationEnabled
          groupNewMemberEnabled
          groupMemberLocationShareEnabled
          eventReminderEnabled
          friendRequestEnabled
          notificationDestinationSettings
          beaconSameLitScope
          beaconNearMeScope
          postLikedScope
          postFriendCreatedScope
          postCreatedNearMeScope
          eventInviteScope
          outgoingFlareScope
          marketingScope
          meetupCheckInScope
          meetupCommentHostCommentScope
          meetupCommentNewCommentAsHostScope
          meetupCommentNewReplyScope
          meetupCommentNewCommentAsAttendeeScope
        }
      }
    `,
    props.me,
  )
  useRefreshOnReturn()
  const saveSoon = useSaveSoon(UpdateUserNotificationSettingsMutation, reportFailure)
  const refresh = useRefresh()
  if (!settings)
    return (
      <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')} reload={() => refresh()} />
    )

  const change = (changes: Partial<Settings>) =>
    saveSoon(changes, ({ user }) => {
      const scope = user.notificationSettings?.meetupCheckInScope
      updatePreferences({ meetupCheckInNotifications: scope !== NotificationScope.NONE }).catch(reportFailure)
    })
  const renderToggle = (
    label: TextKey,
    name: Exclude<keyof Settings, 'notificationDestinationSettings'>,
    details?: Pick<ComponentProps<typeof NotificationToggle<string | boolean>>, 'options' | 'explanation'>,
  ) => (
    <NotificationToggle<string | boolean>
      {...details}
      label={t(label)}
      value={settings[name]}
      onChange={(value) => change({ [name]: value })}
    />
  )
  return (
    <>
      {!hasNotificationPermission && <TurnOnNotificationsPrompt />}
      <FlareSettings scopes={settings} change={change} />
      <NotificationSettingsGroup name={t('POSTS')}>
        {renderToggle('SOMEONE_LIKES_MY_POST', 'postLikedScope')}
        {renderToggle('MY_FRIENDS_CREATE_A_POST', 'postFriendCreatedScope')}
        {renderToggle('SOMEONE_CREATES_A_POST_NEAR_ME', 'postCreatedNearMeScope', { options: scopeOptions })}
      </NotificationSettingsGroup>
      <NotificationSettingsGroup name={t('GROUPS')}>
        {renderToggle('I_RECEIVE_GROUP_INVITATION', 'groupInvitationEnabled')}
      </NotificationSettingsGroup>
      <NotificationSettingsGroup name={t('MEETUPS')}>
        {renderToggle('SOMEONE_INVITES_ME_TO_A_MEETUP', 'eventInviteScope')}
        {renderToggle('A_MEETUP_IS_ABOUT_TO_START', 'eventReminderEnabled')}
        {isStandalone &&
          renderToggle('MEETUP_CHECK_IN_REMINDER_UPON_ARRIVAL', 'meetupCheckInScope', {
            explanation: <BackgroundLocationNote />,
          })}
        {renderToggle('RECIEVE_HOST_COMMENT_NOTIFICATIONS', 'meetupCommentHostCommentScope')}
        {renderToggle('RECIEVE_ATTENDEE_COMMENT_NOTIFICATIONS', 'meetupCommentNewCommentAsAttendeeScope')}
        {renderToggle('RECIEVE_HOSTING_COMMENT_NOTIFICATIONS', 'meetupCommentNewCommentAsHostScope')}
        {renderToggle('RECIEVE_REPLIES_COMMENT_NOTIFICATIONS', 'meetupCommentNewReplyScope')}
      </NotificationSettingsGroup>
      <NotificationSettingsGroup name={t('NEWS_AND_OFFERS')}>
        {renderToggle('FOR_EVENTS_OFFERS_UPDATES', 'marketingScope')}
      </NotificationSettingsGroup>
      <NotificationSourcePicker
        me={me}
        destination={settings.notificationDestinationSettings}
        onChange={(notificationDestinationSettings) => change({ notificationDestinationSettings })}
      />
      {/* The chosen app appears here, so people at the end of the page see it at once. */}
      <UISpacer h={64} />
    </>
  )
}
