import type { ReactNode } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '@/ui/classNames'
import { EventIcon } from '@/ui/icons/EventIcon'
import { LocationPinIcon } from '@/ui/icons/LocationPinIcon'
import { DirectionsLink } from '@/ui/links/DirectionsLink'
import { UIInfoSection } from '@/ui/pages/UIInfoSection'
import { UIText } from '@/ui/text/UIText'
import styles from './WhenAndWhere.module.css'

/** Either may be empty. */
type TwoLines = [first: string, second: string]

const Lines = ({ lines: [first, second] }: { lines: TwoLines }) => (
  <>
    {first && (
      <UIText variant="h4" weight="bold" color="dark">
        {first}
      </UIText>
    )}
    {second && (
      <UIText variant="h5" weight="bold" color="medium">
        {second}
      </UIText>
    )}
  </>
)

interface RowProps {
  icon: ReactNode
  onEdit?: () => void
  children: ReactNode
}

function Row({ icon, onEdit, children }: RowProps) {
  const { t } = useTranslation()
  const editButton = onEdit && (
    <button type="button" className={styles.edit} onClick={() => onEdit()}>
      <UIText variant="h4" weight="bold" color="primary">
        {t('EDIT')}
      </UIText>
    </button>
  )
  return (
    <UIInfoSection
      className={styles.row}
      renderStartAdornment={() => <span className={styles.icon}>{icon}</span>}
      renderEndAdornment={() => editButton}
    >
      {children}
    </UIInfoSection>
  )
}

interface Props {
  /** The days and the hours. */
  when: TwoLines
  /** The place by its name, and where that is. */
  where: TwoLines | null
  /** A tap on the place shows the way there. */
  point: LatLng | null
  /** Without these, there are no edit buttons. */
  onEditTime?: () => void
  onEditPlace?: () => void
}

/** When and where people meet. */
export const WhenAndWhere = ({ when, where, point, onEditTime, onEditPlace }: Props) => (
  <div className={styles.box}>
    <Row icon={<EventIcon width={18} height={18} />} onEdit={onEditTime}>
      <div className={styles.texts}>
        <Lines lines={when} />
      </div>
    </Row>
    {where && (
      <Row icon={<LocationPinIcon />} onEdit={onEditPlace}>
        {point ? (
          <DirectionsLink place={point} className={classNames(styles.texts, styles.way)}>
            <Lines lines={where} />
          </DirectionsLink>
        ) : (
          <div className={styles.texts}>
            <Lines lines={where} />
          </div>
        )}
      </Row>
    )}
  </div>
)
