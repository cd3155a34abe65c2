import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'

/** For other features, which load it when they show it. */
export const NotificationLevelPicker = lazyPart(() => import('./NotificationLevelPicker'), UIDelayedSpinner)
