import DefaultActivityCenterQR from '../default/DefaultActivityCenterQR'
import type { ActivityCenterContentProps } from '../frame/ActivityCenterContentProps'
import { MorlettaSections } from './lazySections'

/** The list inside Morletta. */
export default function MRLEmbedActivityCenterQR(props: ActivityCenterContentProps) {
  return <DefaultActivityCenterQR {...props} isMorletta isInGame Sections={MorlettaSections} />
}
