import { Suspense, useState } from 'react'
import { graphql } from 'react-relay'
import type { ClubCardLazyLoader_club$key } from '@/__generated__/ClubCardLazyLoader_club.graphql'
import type { ClubCardLazyLoader_Query } from '@/__generated__/ClubCardLazyLoader_Query.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useLazyQuery } from '@/core/graphql/useLazyQuery'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import { CardPlaceholder, ClubPreviewCard } from './lazyCards'

interface Props {
  club: ClubCardLazyLoader_club$key
}

function Card(props: Props) {
  const club = useFragmentData(
    graphql`
      fragment ClubCardLazyLoader_club on Club {
        id
        ...ClubPreviewCard_club @arguments(skipLoadingMembers: true)
      }
    `,
    props.club,
  )
  const [wasInView, setWasInView] = useState(false)
  const { data, isRefused } = useLazyQuery<ClubCardLazyLoader_Query>(
    graphql`
      query ClubCardLazyLoader_Query($clubId: ID!, $skipLoadingMembers: Boolean!) {
        club(id: $clubId) {
          ...ClubPreviewCard_club @arguments(skipLoadingMembers: $skipLoadingMembers)
        }
      }
    `,
    { clubId: club.id, skipLoadingMembers: false },
    wasInView,
  )
  return isRefused ? null : (
    <IntersectionViewportObserver stopObservingAfterIntersected onElementEnter={() => setWasInView(true)}>
      <ClubPreviewCard club={data?.club ?? club} isDoneLoadingClubMembership={data !== undefined} />
    </IntersectionViewportObserver>
  )
}

/**
 * A club near the person. Its members load once it has been in view for half a second; if the backend refuses
 * that, the card disappears. It has boundaries of its own, so that loading or an error affects no other card.
 */
export const ClubCardLazyLoader = ({ club }: Props) => (
  <UIErrorBoundarySilent>
    <Suspense fallback={<CardPlaceholder />}>
      <Card club={club} />
    </Suspense>
  </UIErrorBoundarySilent>
)
