import { type ReactNode, useRef } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { FormPage } from '@/ui/pages/FormPage'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import styles from './PointerDialog.module.css'
import { usePointAtPlace } from './usePointAtPlace'

interface CardProps {
  place: LatLng
  children: ReactNode
}

function PointingCard({ place, children }: CardProps) {
  const page = useRef<HTMLDivElement>(null)
  const tip = useRef<SVGSVGElement>(null)
  usePointAtPlace(place, page, tip)
  return (
    <FormPage ref={page}>
      <div className={styles.page}>
        <div className={styles.card}>
          {children}
          <svg ref={tip} viewBox="0 0 40 20" className={styles.pointer} aria-hidden>
            <path d="M0 0H40L20 20Z" />
          </svg>
        </div>
      </div>
    </FormPage>
  )
}

/** A card that points at a place on the map. Its upper edge runs through the middle of a picture of size `--photo`. */
export const PointerDialog = ({ place, children, ...controls }: DialogControls & CardProps) => (
  <UIDialogPane {...controls} disableDefaultHeader showBackdrop={false} className={styles.pane}>
    <PointingCard place={place}>{children}</PointingCard>
  </UIDialogPane>
)
