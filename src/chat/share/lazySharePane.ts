import { lazyPart } from '@/core/loading/lazyPart'

/** For other features: the pane's code loads when it is first drawn. */
export const SharePane = lazyPart(() => import('./SharePane'))
