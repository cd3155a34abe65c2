import { QUILLMAR_SQUARE_BADGE_IMAGE } from '@/ui/images/staticImages'
import type { ChatUser } from './ChatMessage'

/** The author of notes that only this device shows. The id is different each time the app runs. */
export const QUILLMAR_BOT_USER: ChatUser = {
  id: `quillmar-bot-${crypto.randomUUID()}`,
  username: 'Quillmar Bot',
  avatarUrl: QUILLMAR_SQUARE_BADGE_IMAGE.src,
}
