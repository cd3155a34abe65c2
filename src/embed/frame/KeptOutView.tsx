import type { ReactNode } from 'react'
import startPage from '@/accounts/landing/startPage.module.css'
import { Welcome } from '@/accounts/landing/Welcome'
import { t } from '@/core/i18n/useTranslation'
import { classNames } from '@/ui/classNames'
import { EDITION_LOGO_SVG } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { BackToGameButton } from './BackToGameButton'

interface Props {
  /** Shown below the app's name. */
  text?: string
  /** Shown above the button. */
  children?: ReactNode
}

/** The landing page inside a game, for a player who can't get in. All it offers is the way back. */
export const KeptOutView = ({ text, children }: Props) => (
  <main className={classNames('start-page', startPage.page)}>
    <Welcome text={text} />
    <div className={startPage.entry}>
      {children}
      <BackToGameButton />
    </div>
    <footer className={startPage.footer}>
      <UIImage src={EDITION_LOGO_SVG} alt={t('LOGO')} className={startPage.edition} width={70} height={60} />
    </footer>
  </main>
)
