import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { PaneFrame } from '@/ui/pages/PaneFrame'
import type { MeetupForm } from '../useMeetupForm'

const LocationPicker = lazyPart(
  () => import('@/map/location-picker/LocationPicker'),
  () => <PaneFrame title="TAP_TO_SET_LOCATION" />,
)

interface Props {
  form: MeetupForm
  /** The code of the group's game. */
  game: string | undefined
  close: () => void
}

/** Chooses on a map where people meet. */
export function LocationSlide({ form, game, close }: Props) {
  const { t } = useTranslation()
  return (
    <UIErrorBoundary renderError={() => <PaneFrame title="TAP_TO_SET_LOCATION" hasFailed />}>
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
