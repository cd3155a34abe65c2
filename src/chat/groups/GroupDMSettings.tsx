import { graphql, useRelayEnvironment } from 'react-relay'
import type { GroupDMSettings_channel$key } from '@/__generated__/GroupDMSettings_channel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIButton } from '@/ui/buttons/UIButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import type { Person } from '@/ui/people/PeopleContext'
import { ReportContext } from '@/ui/people/ReportContext'
import { UserList } from '@/ui/people/UserList'
import { useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { UINavPane } from '@/ui/slides/UINavPane'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { TestIds } from '@/ui/test-ids'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { ChannelType } from '../conversation/ChannelType'
import { ConversationSettings, type SettingsControls } from '../conversation/settings/ConversationSettings'
import { RemoveConversationDialog } from '../conversation/settings/RemoveConversationDialog'
import { useMessagesOptions } from '../core/MessagesContext'
import { ConversationAvatar } from '../list/ConversationAvatar'
import { formatNameList } from '../list/describeConversation'
import { AddDMChannelMemberMutation } from './AddDMChannelMemberMutation'
import { EditGroupPane } from './EditGroupPane'
import { getGroupRefusal } from './getGroupRefusal'

const NewMessageDialog = lazyPart(() => import('./NewMessageDialog'))

interface Props extends SettingsControls {
  channel: GroupDMSettings_channel$key
}

/** What can be done with a group conversation, for a `UIDialogPane` without a header. */
export default function GroupDMSettings({ close, jumpToMessage, updateAndRouteToDMList, ...refs }: Props) {
  const channel = useFragmentData(
    graphql`
      fragment GroupDMSettings_channel on Channel {
        id
        name
        avatarUrl
        userSettings {
          isMuted
        }
        members {
          ...personFields @relay(mask: false)
        }
        ...EditGroupPane_channel
      }
    `,
    refs.channel,
  )
  const { id, name, avatarUrl, userSettings, members } = channel
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('GroupDMSettings')
  const { viewUser } = useUserProfileDialog()
  const getName = usePersonName()
  const { isInGame } = useMessagesOptions()
  // In the app, a group without a name is called by usernames here, and by names everywhere else.
  const getTitleName = isInGame ? getName : ({ username }: Person) => username ?? ''
  const title = name || formatNameList(members.map(getTitleName))

  const editing = useDialog((_, controls) => <EditGroupPane {...controls} channel={channel} />)
  const adding = useDialog((_, controls) => (
    <NewMessageDialog
      {...controls}
      forExistingGroupDM
      hiddenUserIds={members.map(({ id }) => id)}
      onSubmit={async (userIds) => {
        try {
          await AddDMChannelMemberMutation.commit(environment, { channelId: id, userIds })
          controls.close()
        } catch (error) {
          reportFailure('AddDMChannelMemberMutation', 'onSubmitAddPeople', error, t(getGroupRefusal(error)))
        }
      }}
    />
  ))
  const leaving = useDialog((_, controls) => (
    <RemoveConversationDialog {...controls} isGroup channelId={id} onRemove={updateAndRouteToDMList} />
  ))

  return (
    <>
      <ConversationSettings
        channelId={id}
        title={title}
        name={name}
        isMuted={userSettings?.isMuted ?? false}
        picture={
          <ConversationAvatar
            conversation={{ type: ChannelType.DM_GROUP, members, avatarUrl }}
            name={title}
            size={120}
          />
        }
        renderHeaderEnd={() => (
          <UIButton
            fill="clear"
            size="small"
            dataTestId={TestIds.EditGroupDmBtnId}
            onClick={() => editing.open()}
          >
            {t('EDIT')}
          </UIButton>
        )}
        close={close}
        jumpToMessage={jumpToMessage}
        slides={
          <UINavSlide slideId="VIEW_MEMBERS">
            {({ hideLastSlide }) => (
              <UINavPane title={t('CHAT_MEMBERS')} onClickBack={hideLastSlide}>
                <UserList
                  users={members.map((member) => ({
                    ...member,
                    name: getName(member),
                    details: member.username,
                  }))}
                  avatarSize={56}
                  onClickUser={(member) => viewUser(member.id, ReportContext.GROUP_DM_SETTINGS)}
                />
              </UINavPane>
            )}
          </UINavSlide>
        }
      >
        {({ pinnedRow, muteRow, showSlide }) => (
          <UIMenuGroup>
            <UIMenuItem
              name={t('ADD_PEOPLE')}
              dataTestId={TestIds.AddPeopleMenuId}
              onClick={() => adding.open()}
            />
            {pinnedRow}
            <UIMenuItem
              name={t('VIEW_MEMBERS')}
              dataTestId={TestIds.ViewMembersMenuId}
              onClick={() => showSlide('VIEW_MEMBERS')}
            />
            {muteRow}
            <UIMenuItem
              name={t('LEAVE_CONVERSATION')}
              dataTestId={TestIds.LeaveConversationMenuId}
              onClick={() => leaving.open()}
            />
          </UIMenuGroup>
        )}
      </ConversationSettings>
      {editing.dialog}
      {adding.dialog}
      {leaving.dialog}
    </>
  )
}
