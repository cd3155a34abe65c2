import type { Photo } from '@capacitor/camera'
import { useState } from 'react'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { hasInteropVersion } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { PhotoIcon } from '@/ui/icons/PhotoIcon'
import { TestIds } from '@/ui/test-ids'
import { choosePhoto } from '@/ui/uploads/choosePhoto'
import { compressImageForUpload } from '@/ui/uploads/compressImageForUpload'
import { dataUrlToFile } from '@/ui/uploads/dataUrlToFile'
import { ComposerButton } from './ComposerButton'
import { useAddPicture } from './useAddPicture'

const CameraPermissionDialog = lazyPart(() => import('./CameraPermissionDialog'))

/** From this version of their bridge on, games let the app ask for the camera. */
const CAMERA_INTEROP_VERSION = 6

/** Adds a photo to the message that is being written, from the camera or the gallery. */
export function ChatActionAddImageBtn() {
  const { t } = useTranslation()
  const { getPermissionState, requestPermission } = useAppPermissions()
  const addPicture = useAddPicture()
  const [isPreparing, setIsPreparing] = useState(false)
  const settings = useDialog((_, controls) => <CameraPermissionDialog {...controls} />)

  /** Elsewhere, the camera asks by itself. */
  const mayUseCameraOfGame = async () => {
    const state = await getPermissionState('camera')
    if (state === 'denied') settings.open()
    return (state === 'prompt' ? await requestPermission('camera') : state) === 'granted'
  }
  const add = async ({ dataUrl, format }: Photo) => {
    const photo = dataUrlToFile(dataUrl!, `${crypto.randomUUID()}.${format}`)
    await addPicture(await compressImageForUpload(photo))
  }
  const choose = async () => {
    if (hasInteropVersion(CAMERA_INTEROP_VERSION) && !(await mayUseCameraOfGame())) return
    const photo = await choosePhoto()
    if (!photo?.dataUrl) return
    setIsPreparing(true)
    // One that can't be read is left out.
    await add(photo).catch(() => {})
    setIsPreparing(false)
  }

  return (
    <>
      <ComposerButton
        label={t('ADD_PHOTO')}
        isBusy={isPreparing}
        dataTestId={TestIds.ChatActionAddImageBtnId}
        onClick={choose}
      >
        <PhotoIcon width={24} height={24} />
      </ComposerButton>
      {settings.dialog}
    </>
  )
}
