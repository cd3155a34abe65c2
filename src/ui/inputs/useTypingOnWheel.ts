import { type KeyboardEvent, useRef } from 'react'
import { TimeMs } from '@/core/time/TimeMs'

/** After a longer pause, the next key starts a new text. */
const PAUSE_MS = TimeMs.SECOND

const isWheel = (target: EventTarget): target is HTMLIonPickerColumnElement =>
  (target as Partial<HTMLElement>).localName === 'ion-picker-column'

function findOption(wheel: HTMLElement, text: string): HTMLIonPickerColumnOptionElement | undefined {
  const options = Array.from(wheel.querySelectorAll('ion-picker-column-option')).filter(
    ({ disabled }) => !disabled,
  )
  return /^\d+$/.test(text)
    ? options.find(({ value }) => Number(value) === Number(text))
    : options.find(({ textContent }) => textContent.toLowerCase().startsWith(text))
}

/**
 * Lets people type on the focused part of a date wheel: "1990", "12", or "ma" for March. Hours and minutes accept
 * digits by themselves.
 */
export function useTypingOnWheel(): (event: KeyboardEvent) => void {
  const last = useRef<{ text: string; time: number; wheel?: HTMLElement }>({ text: '', time: 0 })

  return ({ key, ctrlKey, metaKey, altKey, timeStamp, nativeEvent }) => {
    const wheel = nativeEvent.composedPath().find(isWheel)
    if (!wheel || wheel.numericInput || key.length > 1 || ctrlKey || metaKey || altKey) return
    const goesOn = wheel === last.current.wheel && timeStamp - last.current.time < PAUSE_MS
    const text = (goesOn ? last.current.text : '') + key.toLowerCase()
    last.current = { text, time: timeStamp, wheel }

    // If nothing matches the whole text, its end may: there is no day "34", but a day "4".
    const endings = Array.from(text, (_, start) => text.slice(start))
    const option = endings.map((ending) => findOption(wheel, ending)).find(Boolean)
    if (option) wheel.setValue(option.value)
  }
}
