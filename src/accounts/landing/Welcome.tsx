import { useTranslation } from '@/core/i18n/useTranslation'

/** The font of the default text only has the letters that occur in it. */
const OTHER_WORDS = { fontFamily: 'var(--font-family)' }

interface Props {
  /** Shown below the name. By default, it says what the app is for. */
  text?: string
}

/** The logo, the app's name and a few words. `index.html` shows the same during start-up, so it has the styles. */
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
