import { type ComponentProps, type FormEvent, useState } from 'react'
import { hideKeyboard } from '@/core/device/hideKeyboard'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '../buttons/UIButton'
import { UITooltip } from '../popper/UITooltip'
import { TestIds } from '../test-ids'
import { SearchField } from './SearchField'
import styles from './SearchForm.module.css'
import type { useSearchForm } from './useSearchForm'

interface Props extends Pick<ComponentProps<typeof SearchField>, 'placeholder' | 'dataTestId'> {
  form: ReturnType<typeof useSearchForm>
  minLength: number
  /** Says that the text is too short. */
  tooltip: string
  className?: string
}

/** A search field with a button that starts the search, and then clears the field. */
export function SearchForm({ form, minLength, tooltip, className, ...field }: Props) {
  const { t } = useTranslation()
  const [box, setBox] = useState<HTMLElement | null>(null)
  const { text, setText, searchStr, search, clear } = form
  const { length } = text.trim()
  const isShown = text !== '' && text === searchStr

  const submit = (event: FormEvent) => {
    event.preventDefault()
    if (length < minLength) return
    search()
    // The keyboard would cover half of the results.
    hideKeyboard()
  }
  return (
    <form ref={setBox} className={className} onSubmit={submit}>
      <UITooltip
        isOpen={length > 0 && length < minLength}
        tooltipContent={tooltip}
        backgroundColor="dark"
        placement="bottom"
        container={box}
        className={styles.field}
      >
        <SearchField
          {...field}
          value={text}
          onChange={setText}
          onClear={clear}
          enterkeyhint="search"
          renderEndAdornment={(_, clear) => (
            <UIButton
              type={isShown ? 'button' : 'submit'}
              fill="clear"
              size="small"
              color={isShown ? 'medium' : 'primary'}
              disabled={length < minLength}
              dataTestId={TestIds.EndAdornmentBtnId}
              onClick={isShown ? clear : undefined}
            >
              {t(isShown ? 'CLEAR' : 'SEARCH')}
            </UIButton>
          )}
        />
      </UITooltip>
    </form>
  )
}
