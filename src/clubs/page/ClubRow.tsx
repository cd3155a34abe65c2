import { graphql } from 'react-relay'
import type { ClubRow_club$key } from '@/__generated__/ClubRow_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getClubFeedPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { PictureRow } from '@/ui/lists/PictureRow'
import { GroupAvatar } from '@/ui/people/GroupAvatar'

/** A club in the list of the person's own. A tap opens its page. */
export function ClubRow(props: { club: ClubRow_club$key }) {
  const { t, i18n } = useTranslation()
  const navigate = useNavigate()
  const { id, name, avatarUrl, members } = useFragmentData(
    graphql`
      fragment ClubRow_club on Club {
        id
        name
        avatarUrl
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
      name={name}
      details={t('MEMBER_COUNT', { count, formattedCount: count.toLocaleString(i18n.language) })}
      picture={<GroupAvatar imageUrl={avatarUrl} name={name} />}
      onClick={() => navigate(getClubFeedPath(id), { state: LEAVE_BY_STEP_BACK })}
    />
  )
}
