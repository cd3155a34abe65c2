import { type ReactNode, useState } from 'react'
import { graphql } from 'react-relay'
import type { AccountActions_me$key } from '@/__generated__/AccountActions_me.graphql'
import { useAppUpdate } from '@/core/device/AppUpdateContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { localizeHelpCenterPath } from '@/core/i18n/outsideLinks'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { isStandalone } from '@/core/platform/platform'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { toTitleCase } from '@/core/text/toTitleCase'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UILinkMenuItem } from '@/ui/menus/UILinkMenuItem'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { TestIds } from '@/ui/test-ids'
import { LogoutConfirmationDialog } from './LogoutConfirmationDialog'

const HelpshiftChat = lazyPart(() => import('@/support/help-chat/HelpshiftChat'))

interface Props {
  /** Null until it has loaded. */
  me: AccountActions_me$key | null
  /** The rows of this group that open a pane. */
  children: ReactNode
  rowsForDevelopers: ReactNode
}

/** The last group of the settings: help, updates and logging out. */
export function AccountActions({ children, rowsForDevelopers, ...props }: Props) {
  const { t, i18n } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { showAppUpdateDialog } = useAppUpdate()
  const [logoutOpen, setLogoutOpen] = useState(false)
  const me = useFragmentData(
    graphql`
      fragment AccountActions_me on User {
        id
        email
        username
      }
    `,
    props.me,
  )
  const support = useDialog((_, controls) => (
    <HelpshiftChat
      {...controls}
      helpshiftProps={
        me ? { userId: me.id, userEmail: me.email ?? '', userName: me.username ?? '' } : undefined
      }
    />
  ))
  return (
    <>
      <UIMenuGroup label={t('ACCOUNT_ACTIONS')}>
        {children}
        <UILinkMenuItem
          name={t('HELP_CENTER')}
          href={localizeHelpCenterPath(EXTERNAL_LINKS.HELP_CENTER_URL, i18n.language)}
          dataTestId={TestIds.HelpCenterMenuItemId}
        />
        <UIMenuItem
          name={toTitleCase(t('GET_SUPPORT'))}
          dataTestId={TestIds.GetSupportMenuItemId}
          onClick={() => support.open()}
        />
        {isStandalone && hasFeatureFlag(FeatureFlag.APP_MANUAL_UPDATE) && (
          <UIMenuItem
            name={t('UPDATE_APP')}
            dataTestId={TestIds.UpdateAppMenuItemId}
            onClick={showAppUpdateDialog}
          />
        )}
        {rowsForDevelopers}
        <UIMenuItem
          name={toTitleCase(t('LOG_OUT'))}
          hideEndAdornment
          dataTestId={TestIds.LogoutMenuItemId}
          onClick={() => setLogoutOpen(true)}
        />
      </UIMenuGroup>
      {support.dialog}
      <LogoutConfirmationDialog isOpen={logoutOpen} onClose={() => setLogoutOpen(false)} />
    </>
  )
}
