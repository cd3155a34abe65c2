import type { TextKey } from '@/core/i18n/TextKey'
import { t } from '@/core/i18n/useTranslation'

/** The names that Ionic gives the columns for screen readers, in English only. */
const NAMES: Record<string, TextKey> = {
  'Select a date': 'SELECT_A_DATE',
  'Select a day': 'SELECT_A_DAY',
  'Select a month': 'SELECT_A_MONTH',
  'Select a year': 'SELECT_A_YEAR',
  'Select an hour': 'SELECT_AN_HOUR',
  'Select a minute': 'SELECT_A_MINUTE',
  'Select a day period': 'SELECT_A_DAY_PERIOD',
}

/** Names the columns of a date wheel in the app's language, whenever they are rendered. Returns how to stop that. */
export function nameWheelColumns(wheel: HTMLElement): () => void {
  const nameAll = () => {
    for (const column of wheel.shadowRoot!.querySelectorAll('ion-picker-column')) {
      const key = NAMES[column.getAttribute('aria-label') ?? '']
      if (key) column.setAttribute('aria-label', t(key))
    }
  }
  // A column only notices a new name once it has been rendered.
  const observer = new MutationObserver(() => requestAnimationFrame(nameAll))
  observer.observe(wheel.shadowRoot!, { subtree: true, childList: true, attributeFilter: ['aria-label'] })
  return () => observer.disconnect()
}
