import { getSizedImageUrl } from '@/ui/images/sizedImageUrl'
import { POST_IMAGE_FALLBACK } from '@/ui/images/staticImages'

const SIZE = 300

/** One size for the card and the open post: the picture is there already when the post opens. */
export const getPostPictureUrl = ({ photoUrls }: { photoUrls: readonly string[] }): string =>
  getSizedImageUrl(photoUrls[0], SIZE) || POST_IMAGE_FALLBACK.src
