import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { useSearch } from '@/core/graphql/useSearch'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { logError } from '@/core/reporting/logError'
import { keepFocus } from '../keepFocus'
import styles from './SuggestionList.module.css'

const MAX_SUGGESTIONS = 100
const SEARCH_PAUSE_MS = 200

interface Props<Item> {
  name: string
  /** What somebody has typed to find one. */
  searchStr: string
  /** The smallest number of letters to search for. */
  minLength: number
  find: (search: string, signal: AbortSignal) => Promise<readonly Item[]>
  /** A failure is reported as this action of this file. */
  action: string
  file: string
  onPick: (item: Item) => void
  children: (item: Item) => ReactNode
}

/**
 * Lies over the end of the messages while somebody types a name. A tap on a row puts it into the text. Escape or going
 * back closes the list until another name is begun.
 */
export function SuggestionList<Item extends { readonly id: string }>({
  name,
  searchStr,
  minLength,
  find,
  action,
  file,
  onPick,
  children,
}: Props<Item>) {
  const { found, changeText } = useSearch({
    find,
    report: (failure) => logError(action, action, file, failure),
    pauseMs: SEARCH_PAUSE_MS,
    isLive: true,
  })
  const [isClosed, setIsClosed] = useState(false)
  const search = useEffectEvent(changeText)
  useEffect(() => void search(searchStr.length < minLength ? '' : searchStr), [searchStr, minLength])

  if (!found.length || isClosed) return null
  return (
    <>
      <HardwareBackRegistrar
        isActive
        priority={HARDWARE_BACK_PRIORITIES.dialogs}
        onHardwareBack={() => setIsClosed(true)}
      />
      <ul aria-label={name} className={styles.list} onMouseDown={keepFocus}>
        {found.slice(0, MAX_SUGGESTIONS).map((item) => (
          <li key={item.id}>
            <button type="button" className={styles.row} onClick={() => onPick(item)}>
              {children(item)}
            </button>
          </li>
        ))}
      </ul>
    </>
  )
}
