import i18next, { type i18n as I18n } from 'i18next'
import { initReactI18next } from 'react-i18next'
import { DEFAULT_LANGUAGE } from '../config/build'
import { detectLanguage } from './detectLanguage'
import { textFiles } from './textFiles'
import { TEXT_FORMAT } from './textFormat'

export async function setUpTranslations(instance: I18n): Promise<void> {
  await instance
    .use({ type: 'languageDetector', async: true, callbackApi: false, detect: detectLanguage })
    .use(textFiles)
    .use(initReactI18next)
    // Its notes in the console name the texts that are missing.
    .init({ ...TEXT_FORMAT, fallbackLng: DEFAULT_LANGUAGE, load: 'currentOnly', debug: true })
  // The English ones take the place of all that a language lacks. Without them, people would read bare keys.
  if (!instance.hasResourceBundle(DEFAULT_LANGUAGE, 'translation')) throw new Error('The texts have not come')
  // Screen readers and the choice of a font for Chinese and Japanese letters go by it.
  document.documentElement.lang = instance.resolvedLanguage ?? DEFAULT_LANGUAGE
}

/** The app's texts, in the language of this page load. Components read them with `useTranslation`. */
export const i18n = i18next

/** Resolves when the texts are there, and rejects when they can't be had. */
export const textsLoaded = i18n.isInitialized ? Promise.resolve() : setUpTranslations(i18n)
