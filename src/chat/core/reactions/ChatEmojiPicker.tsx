import data from '@emoji-mart/data'
import { Picker } from 'emoji-mart'
import { type KeyboardEvent, useEffect, useEffectEvent, useRef } from 'react'
import { findTextFile } from '@/core/i18n/chooseTextLanguage'
import { useTranslation } from '@/core/i18n/useTranslation'
import styles from './ChatEmojiPicker.module.css'
import { EMOJI_PICKER_LOCALES } from './EMOJI_PICKER_LOCALES'

/** The picker takes its colours as three numbers, to which it adds transparency itself. */
const getColour = (colour: string) => colour.match(/\d+/g)!.slice(0, 3).join(', ')

interface Props {
  /** Called with the short code of an emoji, including its skin tone. */
  onPick: (name: string) => void
  close: () => void
}

/** The picker comes from a library, with its own elements. */
export default function ChatEmojiPicker({ onPick, close }: Props) {
  const { i18n } = useTranslation()
  const box = useRef<HTMLDivElement>(null)
  const pick = useEffectEvent(onPick)

  useEffect(() => {
    const { color, backgroundColor, borderColor, colorScheme } = getComputedStyle(box.current!)
    const picker = new Picker({
      data,
      // Without them, it would load English texts from elsewhere.
      i18n: EMOJI_PICKER_LOCALES[findTextFile(i18n.language)!],
      set: 'native',
      dynamicWidth: true,
      // With a physical keyboard, people just type the name. One on the screen would cover half of the emoji.
      autoFocus: window.matchMedia('(hover: hover)').matches,
      theme: colorScheme === 'dark' ? 'dark' : 'light',
      navPosition: 'bottom',
      icons: 'outline',
      previewPosition: 'none',
      searchPosition: 'sticky',
      skinTonePosition: 'search',
      onEmojiSelect: ({ shortcodes = '' }: { shortcodes?: string }) => pick(shortcodes),
    }) as unknown as HTMLElement
    picker.style.setProperty('--rgb-color', getColour(color))
    picker.style.setProperty('--rgb-background', getColour(backgroundColor))
    picker.style.setProperty('--rgb-accent', getColour(borderColor))
    box.current!.append(picker)
    return () => picker.remove()
  }, [i18n.language])

  // The picker's search field keeps all keys to itself, even when there is nothing in it to clear.
  const leaveSearch = (event: KeyboardEvent) => {
    const [target] = event.nativeEvent.composedPath()
    if (event.key !== 'Escape' || !(target instanceof HTMLInputElement) || target.value) return
    event.stopPropagation()
    close()
  }
  return <div ref={box} role="presentation" className={styles.picker} onKeyDownCapture={leaveSearch} />
}
