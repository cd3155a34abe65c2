import type { CommunityAmbassadorMapMainContent_query$data } from '@/__generated__/CommunityAmbassadorMapMainContent_query.graphql'

/** A meetup or a park. */
export type PublicMapObject = NonNullable<
  CommunityAmbassadorMapMainContent_query$data['communityAmbassadorMeetupsInLatLngBounds']
>['mapObjects'][number]
