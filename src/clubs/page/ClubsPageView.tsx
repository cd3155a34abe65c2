import { graphql } from 'react-relay'
import type { ClubsPageView_me$key } from '@/__generated__/ClubsPageView_me.graphql'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { getClubFeedPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useOnReturn } from '@/core/state/useOnReturn'
import { FLARE_HI_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { PictureList } from '@/ui/lists/PictureList'
import { PictureNote } from '@/ui/pages/PictureNote'
import { GroupAvatar } from '@/ui/people/GroupAvatar'
import { ClubsToJoin } from '../nearby/ClubsToJoin'

interface Props {
  me: ClubsPageView_me$key
}

/** The clubs that the person is in. */
export default function ClubsPageView({ me }: Props) {
  const { t, i18n } = useTranslation()
  const { memberOf } = useFragmentData(
    graphql`
      fragment ClubsPageView_me on User
      @argumentDefinitions(numberOfClubsToFetchInitially: { type: "Int!" }) {
        memberOf(first: $numberOfClubsToFetchInitially) {
          edges {
            node {
              id
              name
              avatarUrl
              members {
                totalCount
              }
            }
          }
        }
      }
    `,
    me,
  )
  const navigate = useNavigate()
  const refresh = useRefresh()
  // The person may have joined a group on its own page.
  useOnReturn(useQuillmarPage().isInteractive, () => refresh({ force: false }))

  const describe = (count: number) =>
    t('MEMBER_COUNT', { count, formattedCount: count.toLocaleString(i18n.language) })
  const items = memberOf.edges.map(({ node: { id, name, avatarUrl, members } }) => ({
    id,
    name,
    details: describe(members.totalCount),
    picture: <GroupAvatar imageUrl={avatarUrl} name={name} />,
    onClick: () => navigate(getClubFeedPath(id), { state: LEAVE_BY_STEP_BACK }),
  }))
  return items.length > 0 ? (
    <PictureList items={items} />
  ) : (
    <>
      <PictureNote picture={<UIImage src={FLARE_HI_IMAGE} width={160} />}>{t('NO_GROUPS_YET')}</PictureNote>
      <ClubsToJoin />
    </>
  )
}
