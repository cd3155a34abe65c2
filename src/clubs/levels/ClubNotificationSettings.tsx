import { graphql } from 'react-relay'
import type { ClubNotificationSettings_club$key } from '@/__generated__/ClubNotificationSettings_club.graphql'
import type { ClubNotificationSettings_Query } from '@/__generated__/ClubNotificationSettings_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { NotificationLevelPicker } from '@/notifications/levels/lazyLevelPicker'
import { NotificationLevel } from '@/notifications/levels/NotificationLevel'
import { useSaveSoon } from '@/ui/inputs/useSaveSoon'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { useUINav } from '@/ui/slides/UINavContext'
import { useClubUpdates } from '../group/useClubUpdates'
import type { ClubPaneProps } from '../settings/ClubPaneProps'
import styles from './ClubNotificationSettings.module.css'
import { UpdateUserClubSettingMutation } from './UpdateUserClubSettingMutation'
import { useOfferedLevels } from './useOfferedLevels'

/** How much the person is notified about a group. */
export default function ClubNotificationSettings({ clubId }: ClubPaneProps) {
  return (
    <QueryView<ClubNotificationSettings_Query>
      query={graphql`
        query ClubNotificationSettings_Query($id: ID!) {
          club(id: $id) {
            ...ClubNotificationSettings_club
          }
        }
      `}
      variables={{ id: clubId }}
      fetchPolicy="store-and-network"
    >
      {({ club }) => club && <Settings club={club} />}
    </QueryView>
  )
}

function Settings(props: { club: ClubNotificationSettings_club$key }) {
  const { t } = useTranslation()
  const { showSlide } = useUINav()
  const { id, name, topicId, userSettings } = useFragmentData(
    graphql`
      fragment ClubNotificationSettings_club on Club {
        id
        name
        topicId
        userSettings {
          isMuted
          notificationSetting
        }
      }
    `,
    props.club,
  )
  useClubUpdates(topicId)
  const saveSoon = useSaveSoon(
    UpdateUserClubSettingMutation,
    ({ message }) =>
      logError('UpdateUserClubSettingMutation', 'onToggleNotification', 'ClubNotificationSettings', message),
    id,
  )
  const isMuted = userSettings?.isMuted ?? false
  const notificationSetting = userSettings?.notificationSetting ?? NotificationLevel.UNSET
  const isUnset = notificationSetting === NotificationLevel.UNSET
  return (
    <>
      <NotificationLevelPicker
        notificationOptions={useOfferedLevels()}
        label={t('MUTE', { channelName: name })}
        description={t('MUTED_COMMUNITY_DESC')}
        menuLabel={t('GROUP_NOTIFICATIONS')}
        isMuted={isMuted}
        notificationSetting={isUnset ? NotificationLevel.MENTIONS : notificationSetting}
        onChange={(settings) => saveSoon({ clubId: id, ...settings })}
      />
      <div className={styles.channels}>
        <UIMenuGroup label={t('CHANNEL_NOTIFICATIONS')} disabled={isMuted}>
          <UIMenuItem name={t('TEXT_CHANNELS')} onClick={() => showSlide('TEXT_CHANNELS')} />
        </UIMenuGroup>
      </div>
    </>
  )
}
