import { lazyPart } from '@/core/loading/lazyPart'

/** For other features, each of which has something to share. */
export const SharePane = lazyPart(() => import('./SharePane'))
