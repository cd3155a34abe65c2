import { Suspense } from 'react'
import { graphql } from 'react-relay'
import { createOperationDescriptor, getRequest } from 'relay-runtime'
import type {
  ClubsDropdownQR_Query,
  ClubsDropdownQR_Query$data,
} from '@/__generated__/ClubsDropdownQR_Query.graphql'
import { useQueryState } from '@/core/graphql/useQueryState'
import { useStoreData } from '@/core/graphql/useStoreData'
import { GameCode } from '@/core/tables/GameCode'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { type ClubChoice, ClubsDropdownFragment } from './ClubsDropdownFragment'

const VARIABLES: ClubsDropdownQR_Query['variables'] = { gameId: GameCode.MRL }

/** The field appears before the clubs have loaded, and can already be opened. */
function ClubsDropdown(choice: ClubChoice) {
  const query = graphql`
    query ClubsDropdownQR_Query($gameId: ID) {
      me {
        publicClubs(gameId: $gameId) {
          ...ClubsDropdownFragment_clubs
        }
      }
    }
  `
  const { shown, failure } = useQueryState(createOperationDescriptor(getRequest(query), VARIABLES), {
    fetchPolicy: 'store-and-network',
  })
  const data = useStoreData(shown?.fragment) as ClubsDropdownQR_Query$data | null
  if (failure && !shown) return null
  return <ClubsDropdownFragment {...choice} clubs={data?.me?.publicClubs ?? []} isLoading={!shown} />
}

/** Selects which of the person's clubs the meetup belongs to. If they can't be loaded, there is no field. */
export const ClubsDropdownQR = (choice: ClubChoice) => (
  <UIErrorBoundary>
    <Suspense>
      <ClubsDropdown {...choice} />
    </Suspense>
  </UIErrorBoundary>
)
