import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'

export const MapAndActivitiesPageMainContent = lazyPart(
  () => import('./MapAndActivitiesPageMainContent'),
  UIDelayedSpinner,
)
