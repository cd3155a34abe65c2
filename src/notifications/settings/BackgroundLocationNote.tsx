import { Trans } from '@/core/i18n/Trans'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useDialog } from '@/ui/dialogs/useDialog'
import { TextLink } from '@/ui/links/TextLink'

const EnableBackgroundLocationDialog = lazyPart(
  () => import('@/location/background/EnableBackgroundLocationDialog'),
)

/** Says that a setting needs the location while the app is closed, with a link to allow that. */
export function BackgroundLocationNote() {
  const request = useDialog((_, controls) => (
    <UIDialog {...controls} type="floating-center">
      <EnableBackgroundLocationDialog onAccept={controls.close} onDecline={controls.close} />
    </UIDialog>
  ))
  return (
    <>
      <Trans
        i18nKey="REQUIRES_BACKGROUND_LOCATION_ENABLED"
        components={{ LINK: <TextLink onClick={() => request.open()} /> }}
      />
      {request.dialog}
    </>
  )
}
