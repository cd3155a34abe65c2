import { type RefObject, useEffect } from 'react'
import { useKeyboardPadding } from '@/ui/viewport/useKeyboardPadding'

/** Keeps the field that somebody writes in above the phone's keyboard. The form fills the height of the screen. */
export function useFieldAboveKeyboard(form: RefObject<HTMLElement | null>): void {
  useKeyboardPadding(form)
  useEffect(() => {
    const visible = window.visualViewport
    if (!visible) return
    const show = () =>
      form.current?.querySelector(':is(input, textarea):focus')?.scrollIntoView({ block: 'nearest' })
    visible.addEventListener('resize', show)
    return () => visible.removeEventListener('resize', show)
  }, [form])
}
