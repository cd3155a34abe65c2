import { lazyPart } from '@/core/loading/lazyPart'
import { ActivitiesPlaceholder } from './ActivitiesPlaceholder'

export const MapAndActivitiesPageMainContent = lazyPart(
  () => import('./MapAndActivitiesPageMainContent'),
  ActivitiesPlaceholder,
)
