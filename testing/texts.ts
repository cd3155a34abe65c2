import i18next from 'i18next'
import { initReactI18next } from 'react-i18next'
import { TEXT_FORMAT, withPluralForms } from '@/core/i18n/textFormat'
import english from '../public/translations/generated/en/translation.json'

// Component tests show the English texts, which don't have to be loaded.
i18next.use(initReactI18next).init({
  ...TEXT_FORMAT,
  lng: 'en',
  resources: { en: { translation: withPluralForms(english, 'en') } },
})
