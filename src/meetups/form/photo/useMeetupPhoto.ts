import { useRef, useState } from 'react'
import { useUploadPreparation } from '@/ui/uploads/useUploadPreparation'

export type MeetupPhoto = ReturnType<typeof useMeetupPhoto>

/**
 * The photo of a meetup, from that which it has to the one that the person chooses. One that can't be taken changes
 * nothing.
 */
export function useMeetupPhoto(savedUrl: string, fileName: string) {
  const { prepareUpload } = useUploadPreparation()
  const [choice, setChoice] = useState<{ url: string; file: File | null }>()
  const [isPreparing, setIsPreparing] = useState(false)
  const latestChoice = useRef('')

  return {
    /** A data URL, the address of the saved photo, or empty. */
    eventAvatarUrl: choice?.url ?? savedUrl,
    /** A large photo takes a moment. */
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
    /** What there is to upload. */
    avatarFile: choice?.file ?? null,
  }
}
