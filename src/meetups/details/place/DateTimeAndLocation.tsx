import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { DateTimeAndLocation_event$key } from '@/__generated__/DateTimeAndLocation_event.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { classNames } from '@/ui/classNames'
import { EventIcon } from '@/ui/icons/EventIcon'
import { LocationPinIcon } from '@/ui/icons/LocationPinIcon'
import { UIInfoSection } from '@/ui/pages/UIInfoSection'
import { UIText } from '@/ui/text/UIText'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { getEventDateRange, getEventTimeRange } from '../../model/formatMeetupTimes'
import { DirectionsLink } from '../header/DirectionsLink'
import styles from './DateTimeAndLocation.module.css'
import { getMeetupPlace } from './getMeetupPlace'
import { getPlaceLines } from './getPlaceLines'
import { useCanEditHere } from './useCanEditHere'

const Lines = ({ lines: [first, second] }: { lines: [string, string] }) => (
  <>
    <UIText variant="h4" weight="bold" color="dark">
      {first}
    </UIText>
    <UIText variant="h5" weight="bold" color="medium">
      {second}
    </UIText>
  </>
)

interface RowProps {
  icon: ReactNode
  canEdit: boolean
  children: ReactNode
}

function Row({ icon, canEdit, children }: RowProps) {
  const { t } = useTranslation()
  const { open } = useEventRenderer()
  const editButton = (
    <button type="button" className={styles.edit} onClick={() => open('edit')}>
      <UIText variant="h4" weight="bold" color="primary">
        {t('EDIT')}
      </UIText>
    </button>
  )
  return (
    <UIInfoSection
      className={styles.row}
      renderStartAdornment={() => <span className={styles.icon}>{icon}</span>}
      renderEndAdornment={() => canEdit && editButton}
    >
      {children}
    </UIInfoSection>
  )
}

/** When and where people meet. A tap on the place shows the way. */
export function DateTimeAndLocation(props: { event: DateTimeAndLocation_event$key }) {
  const { address, dropId, place } = useFragmentData(
    graphql`
      fragment DateTimeAndLocation_event on Event {
        address
        dropId
        place {
          name
          formattedAddress
          stateShortName
          cityLongName
          countryShortName
        }
      }
    `,
    props.event,
  )
  const { event } = useEventRenderer()
  const canEdit = useCanEditHere()
  const point = getMeetupPlace(event.location)
  const lines = event.location && <Lines lines={getPlaceLines(event.location, place, address)} />
  return (
    <div className={styles.box}>
      <Row icon={<EventIcon width={18} height={18} />} canEdit={canEdit}>
        <div className={styles.texts}>
          <Lines lines={[getEventDateRange(event), getEventTimeRange(event)]} />
        </div>
      </Row>
      {lines && (
        // What stands at something on the map stays there.
        <Row icon={<LocationPinIcon />} canEdit={canEdit && !dropId}>
          {point ? (
            <DirectionsLink place={point} className={classNames(styles.texts, styles.way)}>
              {lines}
            </DirectionsLink>
          ) : (
            <div className={styles.texts}>{lines}</div>
          )}
        </Row>
      )}
    </div>
  )
}
