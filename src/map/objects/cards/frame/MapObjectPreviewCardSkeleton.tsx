import { UISpinner } from '@/ui/text/UISpinner'
import { CardSurface } from '../parts/CardSurface'

/** Stands for the card of something until it has come, in the shape of its kind. */
export const MapObjectPreviewCardSkeleton = (_props: { mapObjectId: string }) => (
  <CardSurface>
    <UISpinner size={48} color="dark" />
  </CardSurface>
)
