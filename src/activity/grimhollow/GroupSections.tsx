import { graphql } from 'react-relay'
import type { GroupSections_mapObjects$key } from '@/__generated__/GroupSections_mapObjects.graphql'
import type { GroupSections_officialClub$key } from '@/__generated__/GroupSections_officialClub.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { NearbyGroupsSection } from '../sections/NearbyGroupsSection'
import { MyGroupsSection } from './MyGroupsSection'

interface Props {
  /** Without the official club. */
  mapObjects: GroupSections_mapObjects$key
  /** The official club of the game. */
  officialClub: GroupSections_officialClub$key | null
}

/** The groups near the player, and those in which they are. */
export function GroupSections(props: Props) {
  const mapObjects = useFragmentData(
    graphql`
      fragment GroupSections_mapObjects on MapObject @relay(plural: true) {
        club {
          id
        }
        ...NearbyGroupsSection_mapObjects
      }
    `,
    props.mapObjects,
  )
  const officialClub = useFragmentData(
    graphql`
      fragment GroupSections_officialClub on Club {
        ...NearbyGroupsSection_officialClub
      }
    `,
    props.officialClub,
  )
  const clubs = mapObjects.filter(({ club }) => club)
  return (
    <>
      {(officialClub || clubs.length > 0) && (
        <UIErrorBoundarySilent>
          <NearbyGroupsSection mapObjects={clubs} officialClub={officialClub ?? null} />
        </UIErrorBoundarySilent>
      )}
      <UIErrorBoundarySilent>
        <MyGroupsSection />
      </UIErrorBoundarySilent>
    </>
  )
}
