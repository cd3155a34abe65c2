import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'

export const CorvantaApp = lazyPart(() => import('./CorvantaApp'), UIDelayedSpinner)
export const ExperienceRouter = lazyPart(
  () => import('@/embed/experiences/ExperienceRouter'),
  UIDelayedSpinner,
)
export const MRLEmbedAppShell = lazyPart(() => import('./MRLEmbedAppShell'), UIDelayedSpinner)
