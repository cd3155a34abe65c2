import { getSizedImageUrl } from '@/ui/images/sizedImageUrl'
import { POST_IMAGE_FALLBACK } from '@/ui/images/staticImages'

const SIZE = 300

/** The card and the open post use the same size, so the picture is in the browser's cache when the post opens. */
export const getPostPictureUrl = ({ photoUrls }: { photoUrls: readonly string[] }): string =>
  getSizedImageUrl(photoUrls[0], SIZE) || POST_IMAGE_FALLBACK.src
