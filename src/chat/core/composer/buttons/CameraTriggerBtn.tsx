import { Dialog } from '@capacitor/dialog'
import videocam from 'ionicons/svg/videocam-outline.svg?raw'
import { type ChangeEvent, useEffect, useRef, useState } from 'react'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { isStandalone } from '@/core/platform/platform'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { UIIcon } from '@/ui/text/UIIcon'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { useChatInput } from '../ChatInputContext'
import { ComposerButton } from './ComposerButton'

const MAX_SECONDS = 45

/**
 * Rejects when a video takes too long. It counts single seconds, since phones stop the app while somebody is in a game,
 * and the conversion goes on when they return.
 */
async function giveUp(): Promise<never> {
  for (let second = 0; second < MAX_SECONDS; second++) await delay(TimeMs.SECOND)
  throw new Error(`The video takes longer than ${MAX_SECONDS} s`)
}

/** Adds a video to the message that is being written, as a GIF. */
export function CameraTriggerBtn() {
  const { t } = useTranslation()
  const reportFailure = useReportFailure('CameraTriggerBtn')
  const { getPermissionState } = useAppPermissions()
  const { addAttachment } = useChatInput()
  const input = useRef<HTMLInputElement>(null)
  const conversion = useRef<AbortController>(undefined)
  const [isLoading, setIsLoading] = useState(false)
  useEffect(() => () => conversion.current?.abort(), [])

  const convert = async (video: File, { signal }: AbortController) => {
    const { convertVideoToGif } = await loadWithRetry(() => import('./video-to-gif/convertVideoToGif'))
    const gif = await convertVideoToGif(video, signal)
    return new File([gif], `${crypto.randomUUID()}.gif`, { type: gif.type })
  }
  const takeVideo = async ({ target }: ChangeEvent<HTMLInputElement>) => {
    const [video] = target.files!
    if (!video) return
    const running = new AbortController()
    conversion.current = running
    setIsLoading(true)
    try {
      await addAttachment(Promise.race([convert(video, running), giveUp()]))
    } catch (error) {
      // Somebody who has left the conversation is not waiting for it.
      if (!running.signal.aborted) reportFailure('convertVideoToGif', 'onVideoFileSelected', error)
    }
    running.abort()
    // Allows the same file to be chosen again.
    target.value = ''
    setIsLoading(false)
  }

  /** If the app may not use the camera, Android opens nothing, and doesn't say why. */
  const explainRefusal = async () => {
    if (isStandalone && (await getPermissionState('camera', true)) === 'denied')
      void Dialog.alert({ message: t('CAMERA_NOT_ALLOWED_EXPLANATION'), buttonTitle: t('OK') })
  }
  const openCamera = () => {
    input.current!.oncancel = explainRefusal
    input.current!.click()
  }

  return (
    <>
      <input
        ref={input}
        type="file"
        accept="video/*"
        capture="environment"
        hidden
        aria-label={t('ADD_VIDEO_AS_GIF')}
        onChange={takeVideo}
      />
      <ComposerButton label={t('ADD_VIDEO_AS_GIF')} isBusy={isLoading} onClick={openCamera}>
        <UIIcon icon={videocam} size={24} />
      </ComposerButton>
    </>
  )
}
