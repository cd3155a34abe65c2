import { useEffect } from 'react'
import DefaultActivityCenterQR from '../default/DefaultActivityCenterQR'
import type { ActivityCenterContentProps } from '../frame/ActivityCenterContentProps'
import { MorlettaSections } from './lazySections'

/** The list inside Morletta. */
export default function MRLEmbedActivityCenterQR(props: ActivityCenterContentProps) {
  useEffect(() => void MorlettaSections.loadAhead().catch(() => {}), [])
  return <DefaultActivityCenterQR {...props} isMorletta isInGame Sections={MorlettaSections} />
}
