import link from 'ionicons/svg/link.svg?raw'
import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getOAuthPath } from '@/core/navigation/routes/oAuthPaths'
import { logError } from '@/core/reporting/logError'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DiscordLogoIcon } from '@/ui/icons/DiscordLogoIcon'
import { UIImage } from '@/ui/images/UIImage'
import { ProfileHeader } from '@/ui/people/ProfileHeader'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import styles from './DiscordIntegrationPageMainContent.module.css'
import type { Exchange } from './exchangedCode'
import { LinkDiscordAccountMutation } from './LinkDiscordAccountMutation'
import { LinkingCard } from './LinkingCard'

interface Props extends Omit<Exchange, 'code'> {
  onLinked: () => void
}

/** Shows both accounts and asks whether to link them, then confirms that they are linked. */
export function DiscordIntegrationPageMainContent({ me, discordUser, isLinked, onLinked }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showSuccessToast, showErrorToast } = useToast()
  const [isLinking, setIsLinking] = useState(false)
  const { discordId, discordUserName, discordDisplayName, discordAvatarUrl } = discordUser

  const linkDiscordAccount = async (): Promise<boolean> => {
    try {
      await LinkDiscordAccountMutation.commit(environment, { discordId })
    } catch (error) {
      // They are already linked if only the response to an earlier attempt was lost.
      if (getErrorCode(error) === GraphQLErrorCode.DISCORD_ACCOUNT_ALREADY_LINKED) return true
      logError(
        'LinkDiscordAccountMutation.commit',
        'linkDiscordAccount',
        'DiscordIntegrationPageMainContent',
        error,
      )
      return false
    }
    return true
  }
  const confirm = async () => {
    setIsLinking(true)
    const isDone = await linkDiscordAccount()
    // The session has ended in the meantime.
    if (hasEnded(environment)) return
    setIsLinking(false)
    if (!isDone) return showErrorToast(t('FAILED_TO_LINK_ACCOUNTS'))
    showSuccessToast(t('ACCOUNTS_LINKED'))
    onLinked()
  }

  return (
    <LinkingCard>
      <h1>
        <UIText variant="h3" weight="bold" color="dark">
          {t(isLinked ? 'DISCORD_ACCOUNT_LINK_SUCCESSFUL' : 'LINK_EXTERNAL_DISCORD_QUESTION')}
        </UIText>
      </h1>
      <UISpacer h={24} />
      <div className={styles.accounts}>
        <ProfileHeader
          {...me}
          renderAvatarAdornment={() => (
            <UIImage src={QUILLMAR_LOGO_IMAGE} alt="quillmar" width={36} className={styles.badge} />
          )}
        />
        <UIIcon icon={link} size={32} color="medium" />
        <ProfileHeader
          avatarUrl={discordAvatarUrl}
          displayName={discordDisplayName}
          username={discordUserName}
          renderAvatarAdornment={() => (
            <span className={styles.badge}>
              <DiscordLogoIcon width={22} height={17} color="white" />
            </span>
          )}
        />
      </div>
      {!isLinked && (
        <>
          <UISpacer h={32} />
          <UIAsyncButton expand="block" onClick={confirm}>
            {t('YES')}
          </UIAsyncButton>
          <UISpacer h={8} />
          <UIButton expand="block" fill="clear" disabled={isLinking} href={getOAuthPath('error')}>
            {t('CANCEL')}
          </UIButton>
        </>
      )}
    </LinkingCard>
  )
}
