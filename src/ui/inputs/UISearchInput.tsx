import { type ComponentProps, useEffect, useEffectEvent, useRef, useState } from 'react'
import { SearchField } from './SearchField'

interface Props<Results>
  extends Pick<
    ComponentProps<typeof SearchField>,
    'placeholder' | 'startAdornment' | 'renderEndAdornment' | 'iconSize' | 'iconColor' | 'inputRef'
  > {
  /** Never fails: a search without success has an empty result. */
  fetchData: (text: string) => Promise<Results>
  /** Gets the answer of the newest search only. */
  onDataFetched: (results: Results, text: string, isSearching: false) => void
  /** How long nobody types before the search begins, in milliseconds. */
  debounceDelay?: number
  dataTestIdInput?: string
  textInputClassName?: string
  autofocusInput?: boolean
  className?: string
}

/** A field that searches when its text has stood still for a moment. */
export function UISearchInput<Results>({
  fetchData,
  onDataFetched,
  debounceDelay = 500,
  dataTestIdInput,
  textInputClassName,
  autofocusInput,
  className,
  ...field
}: Props<Results>) {
  /** Missing until somebody types. A new one each time, also when the text is the same again. */
  const [typed, setTyped] = useState<{ text: string }>()
  const [isSearching, setIsSearching] = useState(false)
  const requestId = useRef(0)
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

  return (
    <div className={className}>
      <SearchField
        {...field}
        value={searchStr}
        isSearching={isSearching}
        dataTestId={dataTestIdInput}
        className={textInputClassName}
        autofocus={autofocusInput}
        onChange={(text) => {
          setTyped({ text })
          setIsSearching(true)
        }}
      />
    </div>
  )
}
