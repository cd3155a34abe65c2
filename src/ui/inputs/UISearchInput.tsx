import closeCircle from 'ionicons/svg/close-circle.svg?raw'
import searchIcon from 'ionicons/svg/search.svg?raw'
import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { useTranslation } from 'react-i18next'
import { UIIconButton } from '../actions/UIIconButton'
import type { ThemeColor } from '../text/ThemeColor'
import { UIIcon } from '../text/UIIcon'
import { DEFAULT_SPINNER_SIZE, UISpinner } from '../text/UISpinner'
import styles from './UISearchInput.module.css'
import { UITextInput } from './UITextInput'

interface Props<Results> {
  /** Never fails: a search without success has an empty result. */
  fetchData: (text: string) => Promise<Results>
  /** Gets the answer of the newest search only. */
  onDataFetched: (results: Results, text: string, isSearching: false) => void
  /** How long nobody types before the search begins, in milliseconds. */
  debounceDelay?: number
  placeholder?: string
  startAdornment?: ReactNode
  renderEndAdornment?: (text: string, clear: () => void) => ReactNode
  /** In pixels. */
  iconSize?: number
  iconColor?: ThemeColor
  dataTestIdInput?: string
  textInputClassName?: string
  inputRef?: Ref<HTMLIonInputElement>
  autofocusInput?: boolean
  className?: string
}

/** A field that searches when its text has stood still for a moment. */
export function UISearchInput<Results>({
  fetchData,
  onDataFetched,
  debounceDelay = 500,
  placeholder,
  startAdornment,
  renderEndAdornment,
  iconSize,
  iconColor = 'medium',
  dataTestIdInput,
  textInputClassName,
  inputRef,
  autofocusInput,
  className,
}: Props<Results>) {
  const { t } = useTranslation()
  /** Missing until somebody types. A new one each time, also when the text is the same again. */
  const [typed, setTyped] = useState<{ text: string }>()
  const [isSearching, setIsSearching] = useState(false)
  const requestId = useRef(0)
  const input = useRef<HTMLIonInputElement>(null)
  useImperativeHandle(inputRef, () => input.current!)
  const searchStr = typed?.text ?? ''

  const search = useEffectEvent(async () => {
    requestId.current += 1
    const id = requestId.current
    setIsSearching(true)
    const results = await fetchData(searchStr)
    setIsSearching(false)
    if (id === requestId.current) onDataFetched(results, searchStr, false)
  })
  useEffect(() => {
    if (!typed) return
    const timer = setTimeout(() => search(), debounceDelay)
    return () => clearTimeout(timer)
  }, [typed, debounceDelay])

  const changeText = (text: string) => {
    setTyped({ text })
    setIsSearching(true)
  }
  const clear = () => {
    changeText('')
    input.current?.setFocus()
  }

  const renderEnd = () => {
    if (renderEndAdornment) return renderEndAdornment(searchStr, clear)
    if (isSearching) return <UISpinner size={iconSize ?? DEFAULT_SPINNER_SIZE} color="dark" />
    const look = { size: iconSize ?? 22, color: iconColor }
    return searchStr ? (
      <UIIconButton {...look} icon={closeCircle} aria-label={t('CLEAR')} onClick={clear} />
    ) : (
      <UIIcon {...look} icon={searchIcon} />
    )
  }

  return (
    <div className={className}>
      <UITextInput
        placeholder={placeholder ?? t('SEARCH')}
        value={searchStr}
        maxlength={200}
        startAdornment={startAdornment}
        endAdornment={<div className={styles.end}>{renderEnd()}</div>}
        dataTestId={dataTestIdInput}
        inputRef={input}
        className={textInputClassName}
        autofocus={autofocusInput}
        onionInput={({ detail }) => changeText(detail.value ?? '')}
      />
    </div>
  )
}
