import { graphql } from 'react-relay'
import type { ClubPreviewCard_club$key } from '@/__generated__/ClubPreviewCard_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { UIButton } from '@/ui/buttons/UIButton'
import { TestListIds } from '@/ui/test-ids'
import { ClubModerationEllipsis } from '../report/ClubModerationEllipsis'
import { ClubCardFrame } from './ClubCardFrame'
import { ClubCardSkeleton } from './ClubCardSkeleton'

interface Props {
  /** Null while the club is loading. */
  club: ClubPreviewCard_club$key | null
  /** Grey placeholders stand for the members until this is true. */
  isDoneLoadingClubMembership?: boolean
}

/** A club on the map or near the person. A tap opens the club's page, where people can join it. */
export default function ClubPreviewCard({ isDoneLoadingClubMembership = false, ...props }: Props) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  const club = useFragmentData(
    graphql`
      fragment ClubPreviewCard_club on Club
      @argumentDefinitions(skipLoadingMembers: { type: "Boolean", defaultValue: false }) {
        id
        name
        avatarUrl
        amIMember
        ...ClubCardFrame_club @arguments(skipLoadingMembers: $skipLoadingMembers)
      }
    `,
    props.club,
  )
  if (!club) return <ClubCardSkeleton />
  const { id, name, avatarUrl, amIMember } = club
  const open = () => navigate(getClubPath(id, baseRoute))
  return (
    <ClubCardFrame
      club={club}
      onClick={open}
      isLoadingMembers={!isDoneLoadingClubMembership}
      joinButton={
        !amIMember && (
          <UIButton size="small" dataTestListId={TestListIds.ClubCardJoinBtnId} onClick={open}>
            {t('JOIN')}
          </UIButton>
        )
      }
      end={<ClubModerationEllipsis clubId={id} clubName={name} clubAvatarUrl={avatarUrl} />}
    />
  )
}
