import { type KeyboardEvent, memo, useState } from 'react'
import { graphql } from 'react-relay'
import type { ClubListItem_club$key } from '@/__generated__/ClubListItem_club.graphql'
import type { ReorderableClubRenderer_Query } from '@/__generated__/ReorderableClubRenderer_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { OnMount } from '@/core/state/OnMount'
import { IntersectionViewportObserver } from '@/ui/viewport/IntersectionViewportObserver'
import { ClubListItem } from './ClubListItem'
import { ClubUnreadDot } from './ClubUnreadDot'
import { ReorderableClub } from './ReorderableClub'
import { SORTING_HELP_ID } from './SORTING_HELP_ID'

function openByEnter({ key, repeat, currentTarget }: KeyboardEvent<HTMLElement>) {
  if (key === 'Enter' && !repeat) currentTarget.click()
}

interface Props {
  club: ClubListItem_club$key & { readonly id: string }
  isCurrent: boolean
  openClub: (clubId: string) => void
}

/**
 * A group in the ordered wheel. Until it has stayed in view for a moment, and its dot has loaded, it is only a picture,
 * as people with very many groups may just flick past.
 */
export const ReorderableClubRenderer = memo(({ club, isCurrent, openClub }: Props) => {
  const { id } = club
  const [isSeen, setIsSeen] = useState(false)
  const [isReady, setIsReady] = useState(false)
  const end = <OnMount onMount={() => setIsReady(true)} />
  return (
    <ReorderableClub clubId={id} disabled={!isReady}>
      <IntersectionViewportObserver stopObservingAfterIntersected onElementEnter={() => setIsSeen(true)}>
        <ClubListItem
          club={club}
          isSelected={isReady && isCurrent}
          {...(isReady && {
            onClick: () => openClub(id),
            onKeyDown: openByEnter,
            'aria-describedby': SORTING_HELP_ID,
          })}
        >
          {isSeen && (
            <QueryView<ReorderableClubRenderer_Query>
              query={graphql`
                query ReorderableClubRenderer_Query($clubId: ID!) {
                  club(id: $clubId) {
                    ...ClubUnreadDot_club
                  }
                }
              `}
              variables={{ clubId: id }}
              loading={null}
              // Without a dot, the group can be opened and moved all the same.
              failure={() => end}
            >
              {(query) => (
                <>
                  {end}
                  {query.club && <ClubUnreadDot club={query.club} isSelected={isCurrent} />}
                </>
              )}
            </QueryView>
          )}
        </ClubListItem>
      </IntersectionViewportObserver>
    </ReorderableClub>
  )
})
