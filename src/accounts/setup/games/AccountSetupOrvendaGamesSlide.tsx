import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { AccountSetupOrvendaGamesSlide_me$key } from '@/__generated__/AccountSetupOrvendaGamesSlide_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { PrimaryBlockButton } from '@/ui/actions/PrimaryBlockButton'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { toGameProfileItems } from '@/users/game-profiles/gameProfileItems'
import type { ProfileVisibility } from '@/users/game-profiles/ProfileVisibility'
import { UpdateGameProfilesMutation } from '@/users/game-profiles/UpdateGameProfilesMutation'
import { useGameProfiles } from '@/users/game-profiles/useGameProfiles'
import { OnboardingEventId } from '../../onboarding/onboardingEvents'
import { useTrackOnboardingEvent } from '../../onboarding/useTrackOnboardingEvent'
import { AccountSetupSlideLayout } from '../AccountSetupSlideLayout'
import styles from './AccountSetupOrvendaGamesSlide.module.css'
import { UserAppListVisibilitySelection } from './UserAppListVisibilitySelection'

interface Props {
  me: AccountSetupOrvendaGamesSlide_me$key
  next: () => unknown
}

/** Lets a newcomer decide who sees which games they play. */
export function AccountSetupOrvendaGamesSlide({ next, ...refs }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const trackOnboardingEvent = useTrackOnboardingEvent()
  const { showErrorToast } = useToast()
  const me = useFragmentData(
    graphql`
      fragment AccountSetupOrvendaGamesSlide_me on User {
        displayName
        username
        ...useGameProfiles_user
      }
    `,
    refs.me,
  )
  /** The visibilities that the person has changed, by the id of the game profile. */
  const [choices, setChoices] = useState<Record<string, ProfileVisibility>>({})
  const profiles = toGameProfileItems(useGameProfiles(me)).map((profile) => ({
    ...profile,
    visibility: choices[profile.id] ?? profile.visibility,
  }))

  /** Blocks the choices while the request runs, since a later change would not be saved. */
  const [isSaving, setIsSaving] = useState(false)

  const submit = async () => {
    setIsSaving(true)
    try {
      await UpdateGameProfilesMutation.commit(environment, {
        gameProfiles: profiles.map(({ id, visibility, shortCode }) => ({
          gameProfileId: id,
          visibility,
          game: shortCode,
        })),
      })
    } catch {
      setIsSaving(false)
      return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
    trackOnboardingEvent(OnboardingEventId.ORVENDA_GAMES)
    await next()
  }

  return (
    <AccountSetupSlideLayout
      title={t('SELECT_WHAT_GAMES_YOU_PLAY')}
      submit={<PrimaryBlockButton text={t('CONTINUE')} onClick={submit} />}
    >
      <div className={styles.card} inert={isSaving}>
        <div className={styles.person}>
          <UIText variant="h3" weight="bold" color="dark">
            {me.displayName}
          </UIText>
          <UIText variant="h4" color="dark">
            @{me.username}
          </UIText>
        </div>
        <UserAppListVisibilitySelection
          profiles={profiles}
          onChoose={(profileId, visibility) => setChoices({ ...choices, [profileId]: visibility })}
        />
      </div>
    </AccountSetupSlideLayout>
  )
}
