import { graphql } from 'react-relay'
import type { ClubMeetupsRow_club$key } from '@/__generated__/ClubMeetupsRow_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getClubFeedPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { EventIcon } from '@/ui/icons/EventIcon'
import { PictureRow } from '@/ui/lists/PictureRow'

/** Leads to the meetups of a group. */
export function ClubMeetupsRow(props: { club: ClubMeetupsRow_club$key }) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const { id } = useFragmentData(
    graphql`
      fragment ClubMeetupsRow_club on Club {
        id
        feedLastUpdatedAt
        userSettings {
          isMuted
        }
      }
    `,
    props.club,
  )
  return (
    <PictureRow
      picture={<EventIcon />}
      name={t('MEETUPS')}
      onClick={() => navigate(getClubFeedPath(id), { state: LEAVE_BY_STEP_BACK })}
    />
  )
}
