import i18next, { type i18n as I18n } from 'i18next'
import { initReactI18next } from 'react-i18next/initReactI18next'
import { DEFAULT_LANGUAGE } from '../config/build'
import { detectLanguage } from './detectLanguage'
import { textFiles } from './textFiles'
import { TEXT_FORMAT } from './textFormat'

export async function setUpTranslations(instance: I18n): Promise<void> {
  await instance
    .use({ type: 'languageDetector', async: true, callbackApi: false, detect: detectLanguage })
    .use(textFiles)
    .use(initReactI18next)
    // In debug mode, i18next names the missing texts in the console.
    .init({ ...TEXT_FORMAT, fallbackLng: DEFAULT_LANGUAGE, load: 'currentOnly', debug: true })
  // English is the fallback for every text that a language lacks. Without it, people would read bare keys.
  if (!instance.hasResourceBundle(DEFAULT_LANGUAGE, 'translation')) throw new Error('The texts have not come')
  // Screen readers go by this, and so do browsers when they choose a font for Chinese or Japanese.
  document.documentElement.lang = instance.resolvedLanguage ?? DEFAULT_LANGUAGE
}

/** The app's texts, in the language of this page load. Components read them with `useTranslation`. */
export const i18n = i18next

/** Resolves when the texts are there, and rejects when they can't be had. */
export const textsLoaded = i18n.isInitialized ? Promise.resolve() : setUpTranslations(i18n)
