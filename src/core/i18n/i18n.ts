import { DEFAULT_LANGUAGE } from '../config/build'

/** A file of texts by key. */
export type Texts = Record<string, string>

/** The language of this page load, and its texts. `setUpTranslations` loads them before anything is drawn. */
export const i18n: { language: string; texts: Texts } = { language: DEFAULT_LANGUAGE, texts: {} }
