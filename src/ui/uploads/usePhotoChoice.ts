import { useRef, useState } from 'react'
import { useUploadPreparation } from './useUploadPreparation'

interface Options {
  /** The address of the saved photo, or empty. */
  savedUrl: string
  /** The name for the file of a new photo. */
  fileName: string
  /** If a new photo can't be uploaded, the form has none. Otherwise, it keeps the last one. */
  isClearedByFailure?: boolean
}

/** The photo in a form: the saved one until the person selects another, which is prepared for the upload at once. */
export function usePhotoChoice({ savedUrl, fileName, isClearedByFailure = false }: Options) {
  const { prepareUpload } = useUploadPreparation()
  const [choice, setChoice] = useState<{ url: string; file: File | null }>()
  const [isPreparing, setIsPreparing] = useState(false)
  const latestChoice = useRef('')

  return {
    /** A data URL, the address of the saved photo, or empty. */
    url: choice?.url ?? savedUrl,
    /** True while a selected photo is being prepared for the upload, which takes a moment if it is large. */
    isPreparing,
    /** Takes a data URL, or an empty string to remove the photo. */
    async update(url: string) {
      latestChoice.current = url
      setIsPreparing(url !== '')
      const file = url ? await prepareUpload(url, fileName) : null
      if (latestChoice.current !== url) return
      setIsPreparing(false)
      if (file || !url) setChoice({ url, file })
      else if (isClearedByFailure) setChoice({ url: '', file })
    },
    hasChanged: choice !== undefined && choice.url !== savedUrl,
    /** The new photo to upload, if there is one. */
    file: choice?.file ?? null,
  }
}
