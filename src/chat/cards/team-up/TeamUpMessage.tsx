import type { ReactNode } from 'react'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import type { ChatMessage } from '../../core/message/ChatMessage'
import { QUILLMAR_BOT_USER } from '../../core/message/QUILLMAR_BOT_USER'
import { MessageListItemFrame } from '../../core/row/MessageListItemFrame'
import styles from './TeamUpMessage.module.css'

const QUILLMAR = { id: QUILLMAR_BOT_USER.id, name: 'Quillmar', avatar: QUILLMAR_LOGO_IMAGE.src }

/** News of a raid that people play together. The server sends it in somebody's name, but it is the app that speaks. */
export const TeamUpMessage = ({ message, children }: { message: ChatMessage; children: ReactNode }) => (
  <MessageListItemFrame message={{ ...message, sender: QUILLMAR }} isFirst>
    <div className={styles.news}>{children}</div>
  </MessageListItemFrame>
)
