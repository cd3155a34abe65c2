import { useTranslation } from '@/core/i18n/useTranslation'
import { LocationRequest } from '@/ui/actions/LocationRequest'

interface Props {
  onAccept: () => Promise<void>
  onDecline: () => void
}

/** Explains what the position is used for, before the system asks for it. */
export default function LocationPermissionPromptView(answers: Props) {
  const { t } = useTranslation()
  return (
    <LocationRequest
      title={t('ENABLE_LOCATION')}
      description={t('LOCATION_PERMISSION_PROMPT_DESCRIPTION')}
      acceptText={t('ENABLE_LOCATION')}
      {...answers}
    />
  )
}
