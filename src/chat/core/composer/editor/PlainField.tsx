import { type RefObject, useLayoutEffect } from 'react'
import { isForInputMethod } from '@/core/device/isForInputMethod'
import { isPlainWeb } from '@/core/platform/platform'
import type { EditorEvents } from './editorPlugins'
import styles from './MessageEditor.module.css'

interface Props extends EditorEvents {
  text: string
  placeholder: string
  isReadOnly: boolean
  onWrite: (text: string) => void
  /** Called when an input method begins or ends a word. An unfinished one would be lost with the field. */
  onCompose: (isComposing: boolean) => void
  ref: RefObject<HTMLTextAreaElement | null>
}

/** Takes what people write until the editor has loaded. */
export function PlainField({
  text,
  placeholder,
  isReadOnly,
  onWrite,
  onCompose,
  onEnter,
  onFile,
  ref,
}: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the height depends on the text
  useLayoutEffect(() => {
    const field = ref.current!
    field.style.height = ''
    // An empty field gets its height from the styles. Reading it would make the browser lay out the whole page first.
    if (text) field.style.height = `${field.scrollHeight}px`
  }, [text])

  return (
    <textarea
      ref={ref}
      className={styles.editor}
      rows={1}
      aria-label={placeholder}
      placeholder={placeholder}
      enterKeyHint={isPlainWeb ? 'send' : 'enter'}
      readOnly={isReadOnly}
      value={text}
      onChange={({ target }) => onWrite(target.value)}
      onCompositionStart={() => onCompose(true)}
      onCompositionEnd={() => onCompose(false)}
      onKeyDown={(event) => {
        const isEnter = event.key === 'Enter' && !event.shiftKey && !isForInputMethod(event.nativeEvent)
        if (isEnter && onEnter()) event.preventDefault()
      }}
      onPaste={({ clipboardData }) => {
        if (clipboardData.files[0]) onFile(clipboardData.files[0])
      }}
    />
  )
}
