import DefaultActivityCenterQR from '../default/DefaultActivityCenterQR'
import type { ActivityCenterContentProps } from '../frame/ActivityCenterContentProps'
import { GroupSections } from './GroupSections'

/** The list inside Grimhollow. */
export default function CorvantaEmbedActivityCenterQR(props: ActivityCenterContentProps) {
  return <DefaultActivityCenterQR {...props} isInGame Sections={GroupSections} />
}
