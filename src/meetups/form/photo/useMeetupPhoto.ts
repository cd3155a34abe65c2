import { usePhotoChoice } from '@/ui/uploads/usePhotoChoice'

export type MeetupPhoto = ReturnType<typeof useMeetupPhoto>

/** The photo of a meetup: the saved one until the person selects another. */
export function useMeetupPhoto(savedUrl: string, fileName: string) {
  const { url, update, isPreparing, hasChanged, file } = usePhotoChoice({ savedUrl, fileName })
  return {
    eventAvatarUrl: url,
    updateEventImage: update,
    isPreparing,
    hasEventPhotoChanged: hasChanged,
    avatarFile: file,
  }
}
