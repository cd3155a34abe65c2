import { type ComponentType, type CSSProperties, useState } from 'react'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { type BadgeGrants, type CommunityRoles, getEventCommunityRoles } from '@/ui/badges/communityRoles'
import { CommunityAmbassadorInfoDialog } from '@/ui/badges/info/CommunityAmbassadorInfoDialog'
import { CommunityLeaderInfoDialog } from '@/ui/badges/info/CommunityLeaderInfoDialog'
import { GrimhAmbassadorInfoDialog } from '@/ui/badges/info/GrimhAmbassadorInfoDialog'
import type { InfoDialogProps } from '@/ui/badges/info/InfoDialogProps'
import { PlayMorletInfoDialog } from '@/ui/badges/info/PlayMorletInfoDialog'
import { BadgeStarIcon } from '@/ui/icons/BadgeStarIcon'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import styles from './HostRibbon.module.css'

interface Ribbon {
  role: keyof CommunityRoles
  text: TextKey
  color: string
  dataTestId?: string
  InfoDialog: ComponentType<InfoDialogProps>
}

/** In order of priority: only the first one that applies is shown. */
const RIBBONS: Ribbon[] = [
  {
    role: 'isMrlCL',
    text: 'HOSTED_BY_COMMUNITY_LEADER',
    color: 'var(--color-cl-badge)',
    dataTestId: TestIds.CommunityRibbonCl,
    InfoDialog: CommunityLeaderInfoDialog,
  },
  {
    role: 'isMrlCA',
    text: 'HOSTED_BY_COMMUNITY_AMBASSADOR',
    color: 'var(--color-purple)',
    dataTestId: TestIds.CommunityRibbonCa,
    InfoDialog: CommunityAmbassadorInfoDialog,
  },
  {
    role: 'isPlayMorlet',
    text: 'HOSTED_BY_PLAY_MORLET',
    color: 'var(--color-orvenda-orange)',
    dataTestId: TestIds.CommunityRibbonPlayMorlet,
    InfoDialog: PlayMorletInfoDialog,
  },
  {
    role: 'isGrimhCA',
    text: 'HOSTED_BY_GRIMH_COMMUNITY_AMBASSADOR',
    color: 'var(--color-grimh-orange)',
    InfoDialog: GrimhAmbassadorInfoDialog,
  },
]

/** A ribbon with the community programme that the meetup is held under. A tap explains the programme. */
export function HostRibbon({ badgeGrants }: { badgeGrants: BadgeGrants }) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const [isInfoOpen, setIsInfoOpen] = useState(false)
  const roles = getEventCommunityRoles(hasFeatureFlag, badgeGrants)
  const ribbon = RIBBONS.find(({ role }) => roles[role])
  if (!ribbon) return null
  const { text, color, dataTestId, InfoDialog } = ribbon
  return (
    <>
      <button
        type="button"
        className={styles.ribbon}
        style={{ '--ribbon': color } as CSSProperties}
        data-test-id={dataTestId}
        onClick={() => setIsInfoOpen(true)}
      >
        <BadgeStarIcon width={20} height={20} />
        <UIText variant="h4" weight="bold" className={styles.text}>
          {t(text)}
        </UIText>
        <BadgeStarIcon width={20} height={20} />
      </button>
      <InfoDialog isOpen={isInfoOpen} onClose={() => setIsInfoOpen(false)} />
    </>
  )
}
