import i18next from 'i18next'

/** The texts are there before anything is drawn, and their language is that of the page load. */
const translation = {
  t: i18next.t,
  i18n: i18next,
}

/** Components write their texts with `t`. Unlike the library's own hook, this one has nothing to watch. */
export const useTranslation = () => translation
