import { fillText, findText, type TextValues } from './findText'
import { i18n } from './i18n'
import type { TextKey } from './TextKey'

export interface Translate {
  /** The backend may name a text that this version of the app doesn't have. The default is shown in that case. */
  (keyFromBackend: string, values: TextValues & { defaultValue: string }): string
  (key: TextKey, values?: TextValues): string
}

export const t: Translate = (key: string, values?: TextValues) => fillText(findText(key, values), values)

const translation = { t, i18n }

/** Components write their texts with `t`. The language does not change until the next page load. */
export const useTranslation = () => translation
