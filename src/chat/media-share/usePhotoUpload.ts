import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { UploadedFile } from '@/core/device/EmbeddablePlugins'
import { useOnNetworkRecovery } from '@/core/http/useOnNetworkRecovery'
import { logError } from '@/core/reporting/logError'

/** Uploads a photo at once. After a failure, it tries again when the person asks, or when the network is back. */
export function usePhotoUpload(upload: (() => Promise<UploadedFile>) | undefined) {
  const [uploaded, setUploaded] = useState<UploadedFile>()
  const [hasFailed, setHasFailed] = useState(false)
  const first = useRef<Promise<UploadedFile>>(undefined)
  /** The last upload, unless it has failed. What has been uploaded is not uploaded again. */
  const current = useRef<Promise<UploadedFile>>(undefined)

  const start = async () => {
    setHasFailed(false)
    try {
      const photo = await upload!()
      setUploaded(photo)
      return photo
    } catch (error) {
      logError('uploadFiles', 'sendPost', 'ExperienceMediaSharePageMainContent', error)
      current.current = undefined
      setHasFailed(true)
      throw error
    }
  }
  const getUploaded = () => {
    current.current ??= start()
    return current.current
  }
  const begin = useEffectEvent(() => {
    if (!upload) return
    first.current ??= getUploaded()
    first.current.catch(() => {})
  })
  useEffect(() => begin(), [])
  const retry = () => void getUploaded().catch(() => {})
  useOnNetworkRecovery(() => hasFailed && retry())

  return {
    uploaded,
    hasFailed,
    retry,
    /** The upload that began when the page opened may fail. Then this tries again. */
    finish: () => first.current!.catch(getUploaded),
  }
}
