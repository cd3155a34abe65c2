import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { ClubsPageView_me$key } from '@/__generated__/ClubsPageView_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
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
  const describe = (count: number) =>
    t('MEMBER_COUNT', { count, formattedCount: count.toLocaleString(i18n.language) })
  const items = memberOf.edges.map(({ node: { id, name, avatarUrl, members } }) => ({
    id,
    name,
    details: describe(members.totalCount),
    picture: <GroupAvatar imageUrl={avatarUrl} name={name} />,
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
