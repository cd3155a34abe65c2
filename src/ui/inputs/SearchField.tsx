import closeCircle from 'ionicons/svg/close-circle.svg?raw'
import searchIcon from 'ionicons/svg/search.svg?raw'
import { type ComponentProps, type ReactNode, useImperativeHandle, useRef } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '../actions/UIIconButton'
import type { ThemeColor } from '../text/ThemeColor'
import { UIIcon } from '../text/UIIcon'
import { DEFAULT_SPINNER_SIZE, UISpinner } from '../text/UISpinner'
import styles from './SearchField.module.css'
import { UITextInput } from './UITextInput'

interface Props
  extends Omit<ComponentProps<typeof UITextInput>, 'value' | 'endAdornment' | 'onChange' | 'onionInput'> {
  value: string
  onChange: (text: string) => void
  /** By default, this calls `onChange` with an empty text. */
  onClear?: () => void
  isSearching?: boolean
  /** In pixels. */
  iconSize?: number
  iconColor?: ThemeColor
  clearTestId?: string
  /** Replaces what is at the field's end. */
  renderEndAdornment?: (text: string, clear: () => void) => ReactNode
}

/** How every search field looks. Its owner keeps the text and does the searching. */
export function SearchField({
  value,
  onChange,
  onClear = () => onChange(''),
  isSearching = false,
  iconSize,
  iconColor = 'medium',
  clearTestId,
  renderEndAdornment,
  inputRef,
  ...field
}: Props) {
  const { t } = useTranslation()
  const input = useRef<HTMLIonInputElement>(null)
  useImperativeHandle(inputRef, () => input.current!)
  const clear = () => {
    onClear()
    input.current?.setFocus()
  }

  const renderEnd = () => {
    if (renderEndAdornment) return renderEndAdornment(value, clear)
    if (isSearching) return <UISpinner size={iconSize ?? DEFAULT_SPINNER_SIZE} color="dark" />
    const look = { size: iconSize ?? 22, color: iconColor }
    return value ? (
      <UIIconButton
        {...look}
        icon={closeCircle}
        aria-label={t('CLEAR')}
        dataTestId={clearTestId}
        onClick={clear}
      />
    ) : (
      <UIIcon {...look} icon={searchIcon} />
    )
  }
  return (
    <UITextInput
      placeholder={t('SEARCH')}
      maxlength={200}
      {...field}
      value={value}
      inputRef={input}
      endAdornment={<div className={styles.end}>{renderEnd()}</div>}
      onionInput={({ detail }) => onChange(detail.value ?? '')}
    />
  )
}
