import { type FormEvent, useState } from 'react'
import { flushSync } from 'react-dom'
import { hideKeyboard } from '@/core/device/hideKeyboard'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { SearchField } from '@/ui/inputs/SearchField'
import type { UserProfileOptions } from '@/ui/people/UserProfileDialogContext'
import { UITooltip } from '@/ui/popper/UITooltip'
import { TestIds } from '@/ui/test-ids'
import styles from './FindFriends.module.css'
import { FindFriendsFetcher } from './FindFriendsFetcher'
import search from './StickySearch.module.css'

const MIN_SEARCH_LENGTH = 2

interface Props {
  /** For the profiles that open from here. */
  userProfileOptions: UserProfileOptions
}

/** Searches for players by their names, and invites them to be friends. */
export function FindFriends({ userProfileOptions }: Props) {
  const { t } = useTranslation()
  const [text, setText] = useState('')
  // The number makes each search a new one: the same text again is another try.
  const [{ searchStr, number }, setSearch] = useState({ searchStr: '', number: 0 })
  const [box, setBox] = useState<HTMLElement | null>(null)
  const { length } = text.trim()
  const isShown = text !== '' && text === searchStr

  const begin = (text: string) => setSearch({ searchStr: text.trim(), number: number + 1 })
  const submit = (event: FormEvent) => {
    event.preventDefault()
    if (length < MIN_SEARCH_LENGTH) return
    begin(text)
    // It covers half of the results.
    hideKeyboard()
  }
  const clear = () => {
    setText('')
    begin('')
  }
  return (
    <>
      <form ref={setBox} className={search.search} onSubmit={submit}>
        <UITooltip
          isOpen={length === 1}
          tooltipContent={t('FIND_FRIENDS_N_CHARS_TOOLTIP', { number: MIN_SEARCH_LENGTH })}
          backgroundColor="dark"
          placement="bottom"
          container={box}
          className={styles.field}
        >
          <SearchField
            value={text}
            // Without `flushSync`, Enter right after the last letter would find the button still disabled.
            onChange={(text) => flushSync(() => setText(text))}
            onClear={clear}
            placeholder={t('FIND_FRIENDS')}
            enterkeyhint="search"
            dataTestId={TestIds.AddFriendsSearchInputId}
            renderEndAdornment={(_, clear) => (
              <UIButton
                type={isShown ? 'button' : 'submit'}
                fill="clear"
                size="small"
                color={isShown ? 'medium' : 'primary'}
                disabled={length < MIN_SEARCH_LENGTH}
                className={styles.button}
                dataTestId={TestIds.EndAdornmentBtnId}
                onClick={isShown ? clear : undefined}
              >
                {t(isShown ? 'CLEAR' : 'SEARCH')}
              </UIButton>
            )}
          />
        </UITooltip>
      </form>
      <FindFriendsFetcher key={number} searchStr={searchStr} userProfileOptions={userProfileOptions} />
    </>
  )
}
