import { lazyPart } from '@/core/loading/lazyPart'

export const MapAndActivitiesPageMainContent = lazyPart(() => import('./MapAndActivitiesPageMainContent'))
