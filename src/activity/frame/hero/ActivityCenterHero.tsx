import type { ReactNode } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { classNames } from '@/ui/classNames'
import { PlacePinIcon } from '@/ui/icons/PlacePinIcon'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './ActivityCenterHero.module.css'
import { ActivityCenterHeroBlurredBackground } from './ActivityCenterHeroBlurredBackground'
import { AC_HERO_ACTIONS_PORTAL_ID, AC_HERO_INFO_PORTAL_ID } from './HERO_PORTAL_IDS'

interface Props {
  /** Empty while it is not known, or when there is none. */
  heroImage: string
  realityChannelName: string
  realityChannelIcon: string
  /** Floats over the picture's corner. */
  toggle?: ReactNode
}

/** The channel's picture and name, at the top of the list of activities. */
export function ActivityCenterHero({ heroImage, realityChannelName, realityChannelIcon, toggle }: Props) {
  const isRefreshed = useFeatureFlags().hasFeatureFlag(FeatureFlag.AC_UI_REFRESH)
  return (
    <header className={classNames(styles.hero, isRefreshed ? styles.refreshed : styles.classic)}>
      {!isRefreshed && <ActivityCenterHeroBlurredBackground imageUrl={heroImage} />}
      <div className={styles.picture}>
        {heroImage && (
          <UIImage src={heroImage} fallbackSrc="" className={styles.image} fetchPriority="high" />
        )}
      </div>
      <div className={styles.toggle}>{toggle}</div>
      <div className={styles.band}>
        <div className={styles.content}>
          <div className={styles.name}>
            {isRefreshed && realityChannelIcon && (
              <UIImage src={realityChannelIcon} fallbackSrc="" loading="lazy" className={styles.icon} />
            )}
            <UIText variant="h2" weight="bold" textOverflow="ellipsis" className={styles.title}>
              {realityChannelName}
            </UIText>
          </div>
          <div id={AC_HERO_ACTIONS_PORTAL_ID} />
          <div className={styles.line}>
            {!isRefreshed && <PlacePinIcon width={12} height={15} className={styles.pin} />}
            <div id={AC_HERO_INFO_PORTAL_ID} className={styles.info}>
              <div className={styles.bar} />
            </div>
          </div>
        </div>
      </div>
    </header>
  )
}
