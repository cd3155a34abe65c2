import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { LocationPinIcon } from '@/ui/icons/LocationPinIcon'
import { PermissionPrompt, type PermissionPromptProps } from './PermissionPrompt'

const EnableBackgroundLocationDialog = lazyPart(
  () => import('@/location/background/EnableBackgroundLocationDialog'),
)

/** Asks for permission to use the location while the app is closed. */
export const EnableBackgroundLocationPrompt = (props: PermissionPromptProps) => (
  <PermissionPrompt
    {...props}
    icon={<LocationPinIcon width={24} height={24} />}
    text={useTranslation().t('ENABLE_BACKGROUND_LOCATION')}
    Request={EnableBackgroundLocationDialog}
  />
)
