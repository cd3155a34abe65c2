import type { LatLng } from '@/core/geo/LatLng'
import { joinList } from '@/core/i18n/joinTexts'
import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '@/ui/classNames'
import { EventIcon } from '@/ui/icons/EventIcon'
import { LocationPinIcon } from '@/ui/icons/LocationPinIcon'
import { DirectionsLink } from '@/ui/links/DirectionsLink'
import { UIText } from '@/ui/text/UIText'
import { MeetupFact } from '../header/MeetupFact'
import styles from './WhenAndWhere.module.css'

/** Either may be empty. */
type TwoLines = [first: string, second: string]

const Lines = ({ lines: [first, second] }: { lines: TwoLines }) => (
  <>
    {first && (
      <UIText variant="subtitle" weight="bold" color="dark">
        {first}
      </UIText>
    )}
    {second && (
      <UIText variant="bodyMd" weight="medium" color="medium">
        {second}
      </UIText>
    )}
  </>
)

function EditButton({ lines, onClick }: { lines: TwoLines; onClick: () => void }) {
  const { t } = useTranslation()
  return (
    <button
      type="button"
      className={styles.edit}
      aria-label={joinList([t('EDIT'), lines.find(Boolean)])}
      onClick={() => onClick()}
    >
      <UIText variant="h4" weight="bold" color="primary">
        {t('EDIT')}
      </UIText>
    </button>
  )
}

interface Props {
  /** The days and the hours. */
  when: TwoLines
  /** The name of the place, and where it is. */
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
    <MeetupFact
      icon={<EventIcon width={20} height={20} />}
      end={onEditTime && <EditButton lines={when} onClick={onEditTime} />}
    >
      <div className={styles.texts}>
        <Lines lines={when} />
      </div>
    </MeetupFact>
    {where && (
      <MeetupFact
        icon={<LocationPinIcon />}
        end={onEditPlace && <EditButton lines={where} onClick={onEditPlace} />}
      >
        {point ? (
          <DirectionsLink place={point} className={classNames(styles.texts, styles.way)}>
            <Lines lines={where} />
          </DirectionsLink>
        ) : (
          <div className={styles.texts}>
            <Lines lines={where} />
          </div>
        )}
      </MeetupFact>
    )}
  </div>
)
