import { graphql } from 'react-relay'
import type { MessageListItemTeamUpWelcome_Query } from '@/__generated__/MessageListItemTeamUpWelcome_Query.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { CopyToClipboard } from '@/ui/menus/CopyToClipboard'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { ButtonRow } from '../ButtonRow'
import { LazyCard } from '../LazyCard'
import { GoToRaidLink } from './GoToRaidLink'

interface Props {
  /** What the others are called in the game. */
  joinerNames: readonly string[]
}

/** Only for the host of the raid's lobby, who invites the others in the game. */
export default function RaidHostButtons({ joinerNames }: Props) {
  const { t } = useTranslation()
  const { trackClientTeamUpAction } = useAnalytics()
  const { showFeedbackToast, showErrorToast } = useToast()
  const { isUserBlocked } = useBlockedUsers()
  return (
    <LazyCard<MessageListItemTeamUpWelcome_Query>
      query={graphql`
        query MessageListItemTeamUpWelcome_Query {
          me {
            id
            mrlRaidLobbyStatus {
              lobby {
                id
                members {
                  id
                  userId
                  hostStatus
                  gameProfiles {
                    codename
                  }
                }
                mapObject {
                  id
                }
                ...GoToRaidLink_lobby
              }
            }
          }
        }
      `}
      variables={{}}
      height={0}
      Box={ButtonRow}
      unavailable={null}
      refusal={() => undefined}
    >
      {({ me }) => {
        const lobby = me?.mrlRaidLobbyStatus?.lobby
        if (!lobby?.members.some(({ userId, hostStatus }) => userId === me?.id && hostStatus === 'HOST'))
          return null
        const blockedNames = lobby.members
          .filter(({ userId }) => isUserBlocked(userId))
          .flatMap(({ gameProfiles }) => gameProfiles.map(({ codename }) => codename))
        const names = joinerNames.filter((name) => !blockedNames.includes(name))
        const onCopied = () => {
          showFeedbackToast(t('COPIED_EXCLAMATION'), 'none')
          void trackClientTeamUpAction('TeamUpV2HostCopyTrainerNames', {
            dropId: lobby.mapObject?.id ?? '',
            userIds: lobby.members.map(({ userId }) => userId).filter((id) => id !== me?.id),
            source: 'chat-message',
          })
        }
        return (
          <ButtonRow>
            <CopyToClipboard
              textToCopy={names.join(',')}
              onSuccessfulCopy={onCopied}
              onFailToCopy={() => showErrorToast(t('FAILED_TO_COPY_CODE'))}
            >
              {() => (
                <UIButton size="small" color="light" disabled={!names.length}>
                  <UIText variant="subtitle2" weight="bold">
                    {t('COPY_TRAINER_NAMES')}
                  </UIText>
                </UIButton>
              )}
            </CopyToClipboard>
            <GoToRaidLink lobby={lobby} isHost />
          </ButtonRow>
        )
      }}
    </LazyCard>
  )
}
