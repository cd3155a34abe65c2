import { useTranslation } from '@/core/i18n/useTranslation'

/** The logo, the app's name and what it is for. The page starts with the same, so the styles stand in `index.html`. */
export function Welcome() {
  const { t } = useTranslation()
  return (
    <>
      <div className="start-logo" />
      <header className="start-welcome">
        <h1>{t('QUILLMAR')}</h1>
        <p>{t('CONNECT_WITH_FRIENDS_EXPLORE_THE_WORLD')}</p>
      </header>
    </>
  )
}
