import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { UINavPane } from '@/ui/slides/UINavPane'
import type { MeetupForm } from '../useMeetupForm'

/** Shown while the map loads. Its back button closes the slide like the phone's own. */
function MapFrame({ children = <UIDelayedSpinner /> }: { children?: ReactNode }) {
  const { t } = useTranslation()
  return (
    <UINavPane title={t('TAP_TO_SET_LOCATION')} onClickBack={simulateIonBackEvent} scrollable={false}>
      {children}
    </UINavPane>
  )
}

const LocationPicker = lazyPart(() => import('@/map/location-picker/LocationPicker'), MapFrame)

interface Props {
  form: MeetupForm
  /** The code of the group's game. */
  game: string | undefined
  close: () => void
}

/** Chooses on a map where people meet. */
export function LocationSlide({ form, game, close }: Props) {
  const { t } = useTranslation()
  const failure = (
    <MapFrame>
      <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')} />
    </MapFrame>
  )
  return (
    <UIErrorBoundary renderError={() => failure}>
      <LocationPicker
        title={t('TAP_TO_SET_LOCATION')}
        game={game}
        hardwareBackPriority={
          HARDWARE_BACK_PRIORITIES.appRoot.pages.clubs['editEvent|nav|location-picker-nav']
        }
        initialLocation={form.state.location}
        onClickBack={close}
        onClickSaveLocation={(location) => {
          form.updateLocation(location)
          close()
        }}
      />
    </UIErrorBoundary>
  )
}
