import { graphql } from 'react-relay'
import type { ClubsPageView_me$key } from '@/__generated__/ClubsPageView_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useRefreshOnReturn } from '@/core/graphql/useRefreshOnReturn'
import { useTranslation } from '@/core/i18n/useTranslation'
import { FLARE_HI_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { PictureList } from '@/ui/lists/PictureList'
import { PictureNote } from '@/ui/pages/PictureNote'
import { ClubsToJoin } from '../nearby/ClubsToJoin'
import { ClubRow } from './ClubRow'

interface Props {
  me: ClubsPageView_me$key
}

/** The clubs that the person is in. */
export default function ClubsPageView({ me }: Props) {
  const { t } = useTranslation()
  const { memberOf } = useFragmentData(
    graphql`
      fragment ClubsPageView_me on User
      @argumentDefinitions(numberOfClubsToFetchInitially: { type: "Int!" }) {
        memberOf(first: $numberOfClubsToFetchInitially) {
          edges {
            node {
              id
              ...ClubRow_club
            }
          }
        }
      }
    `,
    me,
  )
  // The person may have joined a group on its own page.
  useRefreshOnReturn()

  return memberOf.edges.length > 0 ? (
    <PictureList>
      {memberOf.edges.map(({ node }) => (
        <ClubRow key={node.id} club={node} />
      ))}
    </PictureList>
  ) : (
    <>
      <PictureNote picture={<UIImage src={FLARE_HI_IMAGE} width={160} />}>{t('NO_GROUPS_YET')}</PictureNote>
      <ClubsToJoin />
    </>
  )
}
