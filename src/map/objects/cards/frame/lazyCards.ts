import { lazyPart } from '@/core/loading/lazyPart'

export const PostPreviewCard = lazyPart(() => import('@/posts/card/PostPreviewCard'))
export const ClubPreviewCard = lazyPart(() => import('@/clubs/card/ClubPreviewCard'))
