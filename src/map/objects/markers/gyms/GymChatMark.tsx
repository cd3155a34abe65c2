import { graphql } from 'react-relay'
import type { GymChatMark_me$key } from '@/__generated__/GymChatMark_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { CHAT_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import styles from './GymChatMark.module.css'

interface Props {
  chatId: string
  me: GymChatMark_me$key
}

/** Marks the gym whose chat the person is in. */
export function GymChatMark({ chatId, ...props }: Props) {
  const me = useFragmentData(
    graphql`
      fragment GymChatMark_me on User {
        currentEphemeralChat {
          id
        }
      }
    `,
    props.me,
  )
  if (me.currentEphemeralChat?.id !== chatId) return null
  return <UIImage src={{ ...CHAT_IMAGE, width: 18, height: 18 }} className={styles.mark} />
}
