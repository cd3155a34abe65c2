import videocam from 'ionicons/svg/videocam-outline.svg?raw'
import { type ChangeEvent, useEffect, useRef, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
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
  const { addAttachment } = useChatInput()
  const input = useRef<HTMLInputElement>(null)
  const conversion = useRef<AbortController>(undefined)
  const [isLoading, setIsLoading] = useState(false)
  useEffect(() => () => conversion.current?.abort(), [])

  const convert = async (video: File, { signal }: AbortController) => {
    const { convertVideoToGif } = await loadWithRetry(() => import('./video-to-gif/convertVideoToGif'))
    const gif = await convertVideoToGif(video, signal)
    await addAttachment(new File([gif], `${crypto.randomUUID()}.gif`, { type: gif.type }))
  }
  const takeVideo = async ({ target }: ChangeEvent<HTMLInputElement>) => {
    const [video] = target.files!
    if (!video) return
    const running = new AbortController()
    conversion.current = running
    setIsLoading(true)
    try {
      await Promise.race([convert(video, running), giveUp()])
    } catch (error) {
      // Somebody who has left the conversation is not waiting for it.
      if (!running.signal.aborted) reportFailure('convertVideoToGif', 'onVideoFileSelected', error)
    }
    running.abort()
    // Allows the same file to be chosen again.
    target.value = ''
    setIsLoading(false)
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
      <ComposerButton label={t('ADD_VIDEO_AS_GIF')} isBusy={isLoading} onClick={() => input.current!.click()}>
        <UIIcon icon={videocam} size={24} />
      </ComposerButton>
    </>
  )
}
