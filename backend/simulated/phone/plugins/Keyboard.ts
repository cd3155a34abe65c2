import type { KeyboardPlugin } from '@capacitor/keyboard'
import { failAsUnimplemented, type Phone, type Simulated } from '../Phone'

const HEIGHT = 336

const TEXT_FIELDS =
  'textarea, [contenteditable], input:not([type=button], [type=checkbox], [type=file], [type=radio], [type=range])'

const takesText = (element: EventTarget | null) => (element as Element | null)?.matches?.(TEXT_FIELDS)

/** The keyboard comes and goes with the focus, as on a real phone, and tells the window too. */
export function Keyboard({ platform, state, window, removed, arrange, emit, onArranged }: Phone) {
  const raise = (event: 'WillShow' | 'DidShow' | 'WillHide' | 'DidHide') => {
    const info = state.keyboardHeight ? { keyboardHeight: state.keyboardHeight } : undefined
    window.dispatchEvent(Object.assign(new Event(`keyboard${event}`), info))
    emit(`Keyboard.keyboard${event}`, info as never)
  }
  onArranged('keyboardHeight', () => {
    raise(state.keyboardHeight ? 'WillShow' : 'WillHide')
    raise(state.keyboardHeight ? 'DidShow' : 'DidHide')
  })
  const onFocus = ({ target }: FocusEvent) => {
    if (takesText(target) && !state.keyboardHeight) arrange({ keyboardHeight: HEIGHT })
  }
  const onBlur = ({ target, relatedTarget }: FocusEvent) => {
    if (takesText(target) && !takesText(relatedTarget)) arrange({ keyboardHeight: 0 })
  }
  window.document.addEventListener('focusin', onFocus, { signal: removed })
  window.document.addEventListener('focusout', onBlur, { signal: removed })

  return {
    show: () => (platform === 'ios' ? failAsUnimplemented() : arrange({ keyboardHeight: HEIGHT })),
    hide: () => {
      const focused = window.document.activeElement
      if (takesText(focused)) (focused as HTMLElement).blur()
      else if (state.keyboardHeight) arrange({ keyboardHeight: 0 })
    },
  } satisfies Simulated<KeyboardPlugin>
}
