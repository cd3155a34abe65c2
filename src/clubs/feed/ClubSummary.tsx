import { graphql } from 'react-relay'
import type { ClubSummary_club$key } from '@/__generated__/ClubSummary_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { PictureRow } from '@/ui/lists/PictureRow'
import { GroupAvatar } from '@/ui/people/GroupAvatar'
import styles from './ClubSummary.module.css'

/** The group's name and size. */
export function ClubSummary(props: { club: ClubSummary_club$key }) {
  const { t, i18n } = useTranslation()
  const { name, avatarUrl, badgeGrants, members } = useFragmentData(
    graphql`
      fragment ClubSummary_club on Club {
        name
        avatarUrl
        badgeGrants
        members {
          totalCount
        }
      }
    `,
    props.club,
  )
  const count = members.totalCount
  return (
    <PictureRow
      className={styles.club}
      picture={<GroupAvatar imageUrl={avatarUrl} name={name} badgeGrants={badgeGrants} />}
      name={name}
      details={t('MEMBER_COUNT', { count, formattedCount: count.toLocaleString(i18n.language) })}
    />
  )
}
