import { Camera, CameraResultType, CameraSource } from '@capacitor/camera'
import { Dialog } from '@capacitor/dialog'
import type { TextKey } from '@/core/i18n/TextKey'
import { t } from '@/core/i18n/useTranslation'
import { preventReload } from '@/core/loading/preventReload'
import { isWebOrEmbedded } from '@/core/platform/platform'
import { TimeMs } from '@/core/time/TimeMs'
import { readAsDataUrl } from '../images/readImage'

interface ChosenPhoto {
  dataUrl?: string
  /** The end of its file's name, such as "jpeg". */
  format: string
}

/** When the camera or gallery that is still open was requested. */
let askedAt = Number.NEGATIVE_INFINITY

/** Not by a click on the field: on iPhones, that opens nothing once something else, such as a game, had to answer. */
async function chooseFile(): Promise<ChosenPhoto | undefined> {
  const field = document.createElement('input')
  Object.assign(field, { type: 'file', accept: 'image/*', hidden: true })
  document.body.append(field)
  const choice = new Promise((resolve) => {
    field.onchange = resolve
    field.oncancel = resolve
  })
  try {
    field.showPicker()
    await choice
  } finally {
    field.remove()
  }
  const [file] = field.files!
  return file && { dataUrl: await readAsDataUrl(file), format: /png|gif/.exec(file.type)?.[0] ?? 'jpeg' }
}

function takePhoto(): Promise<ChosenPhoto> {
  const allowReload = preventReload()
  return Camera.getPhoto({
    quality: 90,
    resultType: CameraResultType.DataUrl,
    source: CameraSource.Prompt,
    promptLabelHeader: t('PHOTO'),
    promptLabelPhoto: t('CHOOSE_FROM_PHOTOS'),
    promptLabelPicture: t('TAKE_PHOTO'),
    promptLabelCancel: t('CANCEL'),
  }).finally(allowReload)
}

/** What to do about the plugin's errors. Phones ask only once, and people may want to change their answer. */
const EXPLANATIONS: { readonly [message: string]: TextKey } = {
  'User denied access to camera': 'CAMERA_NOT_ALLOWED_EXPLANATION',
  'User denied access to photos': 'PHOTOS_NOT_ALLOWED_EXPLANATION',
}

function explain({ message }: Error): undefined {
  const explanation = EXPLANATIONS[message]
  if (explanation) void Dialog.alert({ message: t(explanation), buttonTitle: t('OK') })
}

/** Lets the person take or pick a photo. Undefined if they cancel, or allow the app neither the camera nor photos. */
export async function choosePhoto(): Promise<ChosenPhoto | undefined> {
  // Phones take a moment to open the camera, and people tap again.
  if (Date.now() - askedAt < TimeMs.SECOND) return
  askedAt = Date.now()
  const photo = await (isWebOrEmbedded ? chooseFile() : takePhoto()).catch(explain)
  askedAt = Number.NEGATIVE_INFINITY
  return photo
}
