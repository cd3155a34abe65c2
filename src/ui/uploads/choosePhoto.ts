import { Camera, CameraResultType, CameraSource, type Photo } from '@capacitor/camera'
import { t } from '@/core/i18n/useTranslation'
import { TimeMs } from '@/core/time/TimeMs'

/** When the camera or the gallery that is still open was asked for. */
let askedAt = Number.NEGATIVE_INFINITY

/** Lets the person take a photo or pick one. Undefined when they cancel, or let the app use neither camera nor photos. */
export async function choosePhoto(): Promise<Photo | undefined> {
  // Phones take a moment to open the camera, and people tap again.
  if (Date.now() - askedAt < TimeMs.SECOND) return
  askedAt = Date.now()
  // Some browsers don't report a cancelled choice. Its file field stays, and would answer the earlier request.
  document.querySelector('#_capacitor-camera-input')?.remove()
  const options = {
    resultType: CameraResultType.DataUrl,
    source: CameraSource.Prompt,
    webUseInput: true,
    promptLabelHeader: t('PHOTO'),
    promptLabelPhoto: t('CHOOSE_FROM_PHOTOS'),
    promptLabelPicture: t('TAKE_PHOTO'),
    promptLabelCancel: t('CANCEL'),
  }
  const photo = await Camera.getPhoto({ ...options, quality: 90 }).catch(() => undefined)
  askedAt = Number.NEGATIVE_INFINITY
  return photo
}
