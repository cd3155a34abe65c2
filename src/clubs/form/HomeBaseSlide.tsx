import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { PaneFrame } from '@/ui/pages/PaneFrame'
import type { ClubFormValues } from './useClubForm'

const LocationPicker = lazyPart(
  () => import('@/map/location-picker/LocationPicker'),
  () => <PaneFrame title="WHERES_YOUR_HOME_BASE" />,
)

interface Props {
  form: ClubFormValues
  hardwareBackPriority: number
  close: () => void
}

/** Chooses a group's home base on a map. */
export function HomeBaseSlide({ form, hardwareBackPriority, close }: Props) {
  const { t } = useTranslation()
  return (
    <UIErrorBoundary renderError={() => <PaneFrame title="WHERES_YOUR_HOME_BASE" hasFailed />}>
      <LocationPicker
        title={t('WHERES_YOUR_HOME_BASE')}
        description={t('YOUR_HOME_BASE_IS_WHERE')}
        game={form.state.clubGameAssociation}
        hardwareBackPriority={hardwareBackPriority}
        initialLocation={form.state.clubLocation}
        onClickBack={close}
        onClickSaveLocation={(location) => {
          form.updateClubLocation(location)
          close()
        }}
      />
    </UIErrorBoundary>
  )
}
