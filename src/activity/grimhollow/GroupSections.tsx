import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import type { SectionsProps } from '../default/SectionsProps'
import { NearbyGroupsSection } from '../sections/NearbyGroupsSection'
import { MyGroupsSection } from './MyGroupsSection'

/** The groups near the player, and those that the player is in. */
export function GroupSections({ mapObjects, officialClub }: SectionsProps) {
  const clubs = mapObjects.filter(({ club }) => club)
  return (
    <>
      {(officialClub || clubs.length > 0) && (
        <UIErrorBoundarySilent>
          <NearbyGroupsSection mapObjects={clubs} officialClub={officialClub} />
        </UIErrorBoundarySilent>
      )}
      <UIErrorBoundarySilent>
        <MyGroupsSection />
      </UIErrorBoundarySilent>
    </>
  )
}
