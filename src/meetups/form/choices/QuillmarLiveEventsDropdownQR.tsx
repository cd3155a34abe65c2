import { graphql } from 'react-relay'
import type { QuillmarLiveEventsDropdownQR_Query } from '@/__generated__/QuillmarLiveEventsDropdownQR_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { GameCode } from '@/core/tables/GameCode'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import {
  type LiveEventChoice,
  QuillmarLiveEventsDropdownFragment,
} from './QuillmarLiveEventsDropdownFragment'

interface Props extends LiveEventChoice {
  /** The code of the group's game. */
  clubGame: string
}

/** Tags the meetup with one of the game's live events. If they can't be loaded, there is no field. */
export const QuillmarLiveEventsDropdownQR = ({ clubGame, ...choice }: Props) => (
  <UIErrorBoundary>
    <QueryView<QuillmarLiveEventsDropdownQR_Query>
      query={graphql`
        query QuillmarLiveEventsDropdownQR_Query($input: MarketableQuillmarLiveEventsInput!) {
          marketableQuillmarLiveEvents(input: $input) {
            ...QuillmarLiveEventsDropdownFragment_quillmarLiveEvents
          }
        }
      `}
      variables={{ input: { game: clubGame || GameCode.MRL } }}
      fetchPolicy="store-and-network"
      loading={null}
      failure={() => null}
    >
      {({ marketableQuillmarLiveEvents }) => (
        <QuillmarLiveEventsDropdownFragment {...choice} quillmarLiveEvents={marketableQuillmarLiveEvents} />
      )}
    </QueryView>
  </UIErrorBoundary>
)
