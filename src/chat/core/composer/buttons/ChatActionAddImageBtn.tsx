import image from 'ionicons/svg/image-outline.svg?raw'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { hasInteropVersion } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { choosePhoto } from '@/ui/uploads/choosePhoto'
import { dataUrlToFile } from '@/ui/uploads/dataUrlToFile'
import { useChatInput } from '../ChatInputContext'
import { ComposerButton } from './ComposerButton'

const CameraPermissionDialog = lazyPart(() => import('./CameraPermissionDialog'))

/** The first version of the games' bridge that lets the app ask for the camera. */
const CAMERA_INTEROP_VERSION = 6

/** Adds a photo to the message that is being written, from the camera or the gallery. */
export function ChatActionAddImageBtn() {
  const { t } = useTranslation()
  const { getPermissionState, requestPermission } = useAppPermissions()
  const { addAttachment } = useChatInput()
  const settings = useDialog((_, controls) => <CameraPermissionDialog {...controls} />)

  /** Elsewhere, the camera asks by itself. */
  const mayUseCameraOfGame = async () => {
    const state = await getPermissionState('camera')
    if (state === 'denied') settings.open()
    return (state === 'prompt' ? await requestPermission('camera') : state) === 'granted'
  }
  const choose = async () => {
    if (hasInteropVersion(CAMERA_INTEROP_VERSION) && !(await mayUseCameraOfGame())) return
    const photo = await choosePhoto()
    if (photo?.dataUrl) {
      await addAttachment(dataUrlToFile(photo.dataUrl, `${crypto.randomUUID()}.${photo.format}`))
    }
  }

  return (
    <>
      <ComposerButton label={t('ADD_PHOTO')} dataTestId={TestIds.ChatActionAddImageBtnId} onClick={choose}>
        <UIIcon icon={image} size={24} />
      </ComposerButton>
      {settings.dialog}
    </>
  )
}
