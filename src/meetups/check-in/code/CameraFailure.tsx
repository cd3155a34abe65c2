import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'

/** What the person can do, by the name of the error that the browser's camera API gives. */
const EXPLANATIONS: Record<string, TextKey> = {
  NotAllowedError: 'CAMERA_NOT_ALLOWED_EXPLANATION',
  SecurityError: 'CAMERA_NOT_ALLOWED_EXPLANATION',
  NotFoundError: 'CAMERA_NOT_FOUND_EXPLANATION',
  OverconstrainedError: 'CAMERA_NOT_FOUND_EXPLANATION',
  // Thrown where `navigator.mediaDevices` is missing.
  TypeError: 'CAMERA_NOT_FOUND_EXPLANATION',
}

interface Props {
  error: unknown
  retry: () => void
}

/** Shown in place of the camera's picture. */
export function CameraFailure({ error, retry }: Props) {
  const { t } = useTranslation()
  const { name = '' } = error as { name?: string }
  return (
    <ErrorPanel
      errorMessage={t('CAMERA_UNAVAILABLE')}
      errorExplanation={t(EXPLANATIONS[name] ?? 'CAMERA_IN_USE_EXPLANATION')}
      reload={retry}
    />
  )
}
