import i18next, { type i18n as I18n } from 'i18next'
import { initReactI18next } from 'react-i18next/initReactI18next'
import { DEFAULT_LANGUAGE } from '../config/build'
import { logError } from '../reporting/logError'
import { chooseTextLanguage } from './chooseTextLanguage'
import { getLanguage } from './getLanguage'
import { loadTexts } from './textFiles'
import { TEXT_FORMAT, valueFormat } from './textFormat'

/** The phone may fail to answer, but nothing can be shown without a language. */
const detectLanguage = (): Promise<string> =>
  getLanguage().catch((error) => {
    logError('getLanguage', 'detectLanguage', 'i18n', error)
    return DEFAULT_LANGUAGE
  })

export async function setUpTranslations(instance: I18n): Promise<void> {
  const { language, texts } = await loadTexts(chooseTextLanguage(await detectLanguage()))
  await instance
    .use(initReactI18next)
    .use(valueFormat)
    .init({
      ...TEXT_FORMAT,
      lng: language,
      resources: { [language]: { translation: texts } },
      // Lists missing texts in the console.
      debug: true,
    })
  // Screen readers rely on this, and so do browsers when they choose a font for Chinese or Japanese.
  document.documentElement.lang = language
}

/** The app's texts, in the language of this page load. Components read them with `useTranslation`. */
export const i18n = i18next

/** Resolves when the texts are there, and rejects if they can't be loaded. */
export const textsLoaded = i18n.isInitialized ? Promise.resolve() : setUpTranslations(i18n)
