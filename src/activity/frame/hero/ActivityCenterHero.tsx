import type { ReactNode } from 'react'
import { UIText } from '@/ui/text/UIText'
import styles from './ActivityCenterHero.module.css'
import { AC_HERO_ACTIONS_PORTAL_ID, AC_HERO_INFO_PORTAL_ID } from './HERO_PORTAL_IDS'

interface Props {
  /** Empty while it is not known, or when there is none. */
  heroImage: string
  realityChannelName: string
  realityChannelIcon: string
  /** Floats over its corner. */
  toggle?: ReactNode
}

/** The channel's picture and name, at the top of the list of activities. */
export const ActivityCenterHero = ({ heroImage, realityChannelName, toggle }: Props) => (
  <header className={styles.hero}>
    {heroImage && <img src={heroImage} alt="" className={styles.picture} />}
    {toggle}
    <div className={styles.band}>
      <div className={styles.info}>
        <UIText variant="h2" weight="bold" textOverflow="ellipsis">
          {realityChannelName}
        </UIText>
        <div id={AC_HERO_INFO_PORTAL_ID} />
      </div>
      <div id={AC_HERO_ACTIONS_PORTAL_ID} />
    </div>
  </header>
)
