import { useTranslation } from '@/core/i18n/useTranslation'

/** The font of the first words has no other letters. */
const OTHER_WORDS = { fontFamily: 'var(--font-family)' }

interface Props {
  /** Stands below the name. By default, it is what the app is for. */
  text?: string
}

/** The logo, the app's name and a few words. The page starts with the same, so the styles stand in `index.html`. */
export function Welcome({ text }: Props) {
  const { t } = useTranslation()
  return (
    <>
      <div className="start-logo" />
      <header className="start-welcome">
        <h1>{t('QUILLMAR')}</h1>
        <p style={text ? OTHER_WORDS : undefined}>{text ?? t('CONNECT_WITH_FRIENDS_EXPLORE_THE_WORLD')}</p>
      </header>
    </>
  )
}
