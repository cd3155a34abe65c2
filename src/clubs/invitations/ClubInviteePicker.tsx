import { throttle } from 'es-toolkit'
import { useState } from 'react'
import { graphql } from 'react-relay'
import type { ClubInviteePicker_query$key } from '@/__generated__/ClubInviteePicker_query.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useSearch } from '@/core/graphql/useSearch'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { matchesSearch } from '@/core/text/matchesSearch'
import { CopyOrShareLinkButton } from '@/ui/actions/CopyOrShareLinkButton'
import { UserCommunityBadge } from '@/ui/badges/UserCommunityBadge'
import listBelow from '@/ui/lists/listBelow.module.css'
import { usePersonName } from '@/ui/people/usePersonName'
import { SearchableUserMultiSelect } from '@/ui/pickers/SearchableUserMultiSelect'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'

const MAX_INVITEES = 10
const NOTICE_INTERVAL_MS = 5000

interface Props {
  query: ClubInviteePicker_query$key
  clubId: string
  /** A link to the group, for inviting people who aren't in the list. */
  link?: string
  /** Called with the whole selection after every change. */
  onSelect: (userIds: string[]) => void
}

/** The people who can be invited to a group. Up to ten can be ticked. Fills its parent. */
export function ClubInviteePicker({ clubId, link, onSelect, ...props }: Props) {
  const { t } = useTranslation()
  const getName = usePersonName()
  const { showFeedbackToast } = useToast()
  const { validClubInvitees, outgoingPendingClubInvites } = useFragmentData(
    graphql`
      fragment ClubInviteePicker_query on Query @argumentDefinitions(clubId: { type: "ID!" }) {
        validClubInvitees(clubId: $clubId) {
          userId
          username
          displayName
          avatarUrl
          user {
            badges {
              badgeType
              alias
            }
          }
        }
        outgoingPendingClubInvites {
          recipientId
          clubId
        }
      }
    `,
    props.query,
  )
  const invitees = validClubInvitees.flatMap((invitee) => {
    if (!invitee) return []
    const { userId, username, avatarUrl, user } = invitee
    return {
      id: userId,
      name: getName(invitee),
      username,
      details: username && `@${username}`,
      avatarUrl,
      badges: user?.badges,
    }
  })
  const invitedIds = outgoingPendingClubInvites
    .filter((invite) => invite.clubId === clubId)
    .map(({ recipientId }) => recipientId)

  const search = useSearch({
    find: async (text) => invitees.filter(({ name, username }) => matchesSearch(text, [name, username])),
    report: (failure) => logError('findInvitees', 'find', 'ClubInviteePicker', failure),
  })
  const [sayLimit] = useState(() =>
    throttle(
      () =>
        showFeedbackToast(
          t('PLEASE_CHOOSE_UP_TO_NUM_INVITEES', { count: MAX_INVITEES, numInvitees: MAX_INVITEES }),
          'ban',
        ),
      NOTICE_INTERVAL_MS,
      { edges: ['leading'] },
    ),
  )
  return (
    <div className={listBelow.column}>
      {link && <CopyOrShareLinkButton link={link} />}
      <div className={listBelow.list}>
        <SearchableUserMultiSelect
          users={invitees}
          disabledUserIds={invitedIds}
          maxSelectionAmount={MAX_INVITEES}
          onMaxSelectionReached={sayLimit}
          onUsersUpdated={(users) => onSelect(users.map(({ id }) => id))}
          search={search}
          renderNoResultsString={(text) => t(text ? 'NO_RESULTS_FOUND' : 'NO_FRIENDS_TO_INVITE')}
          renderAvatarAdornment={({ badges }) => (
            <UserCommunityBadge badges={badges} overflow="top-left-user-56" />
          )}
          renderUserEndAdornment={(_user, _isSelected, isInvited, checkbox) =>
            isInvited ? (
              <UIText variant="subtitle2" weight="semiBold" color="medium">
                {t('INVITED')}
              </UIText>
            ) : (
              checkbox
            )
          }
        />
      </div>
    </div>
  )
}
