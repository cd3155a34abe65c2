import { graphql, useRelayEnvironment } from 'react-relay'
import type { ClubSummary_club$key } from '@/__generated__/ClubSummary_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { PictureRow } from '@/ui/lists/PictureRow'
import { GroupAvatar } from '@/ui/people/GroupAvatar'
import { useToast } from '@/ui/toasts/ToastContext'
import { JoinClubMutation } from '../membership/JoinClubMutation'
import { Visibility } from '../roles/Visibility'
import styles from './ClubSummary.module.css'

/** The group's name and size, with a button to join it if it is public. */
export function ClubSummary(props: { club: ClubSummary_club$key }) {
  const { t, i18n } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const { id, name, avatarUrl, badgeGrants, visibility, amIMember, members } = useFragmentData(
    graphql`
      fragment ClubSummary_club on Club {
        id
        name
        avatarUrl
        badgeGrants
        visibility
        amIMember
        members {
          totalCount
        }
      }
    `,
    props.club,
  )
  const count = members.totalCount
  const join = () => JoinClubMutation.commit(environment, { clubId: id }).catch(showErrorToast)
  return (
    <PictureRow
      className={styles.club}
      picture={<GroupAvatar imageUrl={avatarUrl} name={name} badgeGrants={badgeGrants} />}
      name={name}
      details={t('MEMBER_COUNT', { count, formattedCount: count.toLocaleString(i18n.language) })}
      end={
        !amIMember &&
        visibility === Visibility.PUBLIC && (
          <UIAsyncButton size="small" onClick={join}>
            {t('JOIN')}
          </UIAsyncButton>
        )
      }
    />
  )
}
