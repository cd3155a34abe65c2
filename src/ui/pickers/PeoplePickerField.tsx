import closeIcon from 'ionicons/svg/close.svg?raw'
import { type KeyboardEvent, type RefObject, useLayoutEffect, useRef } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UITextInput } from '../inputs/UITextInput'
import { TestIds } from '../test-ids'
import { ScreenReaderText } from '../text/ScreenReaderText'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import styles from './PeoplePickerField.module.css'

interface Props<User> {
  selectedUsers: readonly User[]
  onRemove: (user: User) => void
  onChangeText: (text: string) => void
  /** The field itself keeps the text. */
  inputRef: RefObject<HTMLIonInputElement | null>
}

/** The line that says who a message is for, with a chip for each person. */
export function PeoplePickerField<User extends { id: string; name: string }>({
  selectedUsers,
  onRemove,
  onChangeText,
  inputRef,
}: Props<User>) {
  const { t } = useTranslation()
  const frame = useRef<HTMLFieldSetElement>(null)
  const { length: count } = selectedUsers

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new chip may stand below the edge
  useLayoutEffect(() => {
    const box = inputRef.current!.parentElement!
    box.scrollTop = box.scrollHeight
  }, [count])

  const removeLast = ({ key, repeat }: KeyboardEvent) => {
    // Holding the key to delete the text must not remove chips.
    if (key === 'Backspace' && !repeat && !inputRef.current!.value && count > 0)
      onRemove(selectedUsers[count - 1]!)
  }
  return (
    // Takes over the focus from a chip that is removed.
    <fieldset ref={frame} aria-label={t('TO_SOMEONE')} tabIndex={-1} className={styles.frame}>
      <ScreenReaderText role="status">{count > 0 && t('NAME_SELECTED', { name: count })}</ScreenReaderText>
      <UITextInput
        inputRef={inputRef}
        className={styles.field}
        aria-label={t('TO_SOMEONE')}
        autocorrect={false}
        spellcheck={false}
        enterkeyhint="done"
        dataTestId={TestIds.DirectMessageToInputId}
        onionInput={({ detail }) => onChangeText(detail.value ?? '')}
        onKeyDown={removeLast}
        startAdornment={
          <>
            <UIText weight="bold" color="medium" className={styles.label}>
              {t('TO_SOMEONE')}
            </UIText>
            <ul className={styles.chips}>
              {selectedUsers.map((user) => (
                <li key={user.id}>
                  <button
                    type="button"
                    className={styles.chip}
                    aria-label={`${t('REMOVE')}, ${user.name}`}
                    onClick={() => {
                      frame.current!.focus({ preventScroll: true })
                      onRemove(user)
                    }}
                  >
                    <UIText weight="bold" textOverflow="ellipsis">
                      {user.name}
                    </UIText>
                    <UIIcon icon={closeIcon} size={18} />
                  </button>
                </li>
              ))}
            </ul>
          </>
        }
      />
    </fieldset>
  )
}
