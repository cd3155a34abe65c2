import chevronDown from 'ionicons/svg/chevron-down.svg?raw'
import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import type { GameProfileItem } from '@/users/game-profiles/gameProfileItems'
import { PROFILE_VISIBILITY_LABELS, type ProfileVisibility } from '@/users/game-profiles/ProfileVisibility'
import { GameProfileVisibilityPicker } from './GameProfileVisibilityPicker'
import styles from './UserAppListVisibilitySelection.module.css'

const GameProfilesList = lazyPart(() => import('@/users/game-profiles/GameProfilesList'))

interface Props {
  /** Each with its currently chosen visibility. */
  profiles: readonly GameProfileItem[]
  onChoose: (profileId: string, visibility: ProfileVisibility) => void
}

/** The person's games, each with who can see it. */
export function UserAppListVisibilitySelection({ profiles, onChoose }: Props) {
  const { t } = useTranslation()
  /** The profile whose picker is open. Kept after closing, since the picker still shows it during the animation. */
  const [picker, setPicker] = useState<{ profileId: string; isOpen: boolean }>()
  const picked = profiles.find(({ id }) => id === picker?.profileId)
  const close = () => setPicker(picker && { ...picker, isOpen: false })

  return (
    <>
      <GameProfilesList
        userAppItems={profiles}
        listCustomLabel={t('GAME_PROFILES')}
        showVisibilityDetails
        renderCustomEndContent={({ id, username, visibility }) => (
          <UIButton
            fill="clear"
            color="dark"
            size="small"
            className={styles.choice}
            aria-haspopup="dialog"
            aria-label={`${username}, ${t(PROFILE_VISIBILITY_LABELS[visibility])}`}
            onClick={() => setPicker({ profileId: id, isOpen: true })}
          >
            <UIText variant="subtitle1" weight="semiBold" color="dark">
              {t(PROFILE_VISIBILITY_LABELS[visibility])}
            </UIText>
            <UIIcon slot="end" icon={chevronDown} size={16} color="medium" />
          </UIButton>
        )}
      />
      {picked && (
        <GameProfileVisibilityPicker
          isOpen={Boolean(picker?.isOpen)}
          close={close}
          visibility={picked.visibility}
          onChoose={(visibility) => {
            onChoose(picked.id, visibility)
            close()
          }}
        />
      )}
    </>
  )
}
