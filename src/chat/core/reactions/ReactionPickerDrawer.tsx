import { type PropsWithChildren, useRef } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { useKeyboardPadding } from '@/ui/viewport/useKeyboardPadding'
import { useDialogMessage } from '../actions/useDialogMessage'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import styles from './ReactionPickerDrawer.module.css'

const ChatEmojiPicker = lazyPart(() => import('./ChatEmojiPicker'), UIDelayedSpinner)

/** Stays above the keyboard, with which people search for an emoji by its name. */
function AboveKeyboard({ children }: PropsWithChildren) {
  const element = useRef<HTMLDivElement>(null)
  useKeyboardPadding(element)
  return <div ref={element}>{children}</div>
}

/** Lets the person choose an emoji for a message. */
export function ReactionPickerDrawer(props: DialogControls & { message: ChatMessage }) {
  const { t } = useTranslation()
  const { manager } = useChat()
  const { chatv2MessageId, reactions } = useDialogMessage(props.message, props.close)
  const react = (name: string) => {
    const isKnown = reactions.some(({ emoji, me }) => me && emoji.name === name)
    if (!isKnown) manager!.reactions.react(chatv2MessageId!, { name }, true)
    props.close()
  }
  return (
    <ActionSheet {...props} title={t('ADD_REACTION')}>
      <AboveKeyboard>
        <div className={styles.picker}>
          <ChatEmojiPicker onPick={react} close={props.close} />
        </div>
      </AboveKeyboard>
    </ActionSheet>
  )
}
