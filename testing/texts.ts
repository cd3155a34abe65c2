import i18next from 'i18next'
import { initReactI18next } from 'react-i18next'
import { TEXT_FORMAT, valueFormat } from '@/core/i18n/textFormat'
import { fillTexts } from '../build/fillTexts'
import english from '../public/translations/generated/en/translation.json'

// Component tests show the English texts, which don't have to be loaded.
i18next
  .use(initReactI18next)
  .use(valueFormat)
  .init({
    ...TEXT_FORMAT,
    lng: 'en',
    resources: { en: { translation: fillTexts(english, english, 'en') } },
  })
