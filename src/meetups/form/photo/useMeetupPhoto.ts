import { useRef, useState } from 'react'
import { useUploadPreparation } from '@/ui/uploads/useUploadPreparation'

export type MeetupPhoto = ReturnType<typeof useMeetupPhoto>

/**
 * The photo of a meetup: the saved one until the person selects another. If that can't be prepared for the upload, the
 * last one stays.
 */
export function useMeetupPhoto(savedUrl: string, fileName: string) {
  const { prepareUpload } = useUploadPreparation()
  const [choice, setChoice] = useState<{ url: string; file: File | null }>()
  const [isPreparing, setIsPreparing] = useState(false)
  const latestChoice = useRef('')

  return {
    /** A data URL, the address of the saved photo, or empty. */
    eventAvatarUrl: choice?.url ?? savedUrl,
    /** True while a selected photo is being prepared for the upload, which takes a moment if it is large. */
    isPreparing,
    /** Takes a data URL, or the empty text to remove the photo. */
    async updateEventImage(url: string) {
      latestChoice.current = url
      setIsPreparing(url !== '')
      const file = url ? await prepareUpload(url, fileName) : null
      if (latestChoice.current !== url) return
      setIsPreparing(false)
      if (file || !url) setChoice({ url, file })
    },
    hasEventPhotoChanged: choice !== undefined && choice.url !== savedUrl,
    /** The new photo to upload, if there is one. */
    avatarFile: choice?.file ?? null,
  }
}
