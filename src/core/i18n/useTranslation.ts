import i18next from 'i18next'
import type { TextKey } from './TextKey'

/** What is filled into a text, by name. A `count` also chooses between its singular and its plural. */
export interface TextValues {
  count?: number
  [name: string]: unknown
}

export interface Translate {
  /** The backend may name a text that this version of the app doesn't have. The default is shown in that case. */
  (keyFromBackend: string, values: TextValues & { defaultValue: string }): string
  (key: TextKey, values?: TextValues): string
}

/** The texts are loaded before anything is drawn, and their language does not change until the next page load. */
export const t: Translate = i18next.t

const translation = { t, i18n: i18next }

/** Components write their texts with `t`. Unlike the library's own hook, this one needs no listener. */
export const useTranslation = () => translation
