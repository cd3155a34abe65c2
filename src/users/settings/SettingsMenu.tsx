import { graphql } from 'react-relay'
import { createOperationDescriptor, getRequest } from 'relay-runtime'
import type { SettingsMenu_me$key } from '@/__generated__/SettingsMenu_me.graphql'
import type { SettingsMenu_Query$data } from '@/__generated__/SettingsMenu_Query.graphql'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useQueryState } from '@/core/graphql/useQueryState'
import { useStoreData } from '@/core/graphql/useStoreData'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { useUINav } from '@/ui/slides/UINavContext'
import { AccountActions } from './AccountActions'
import { MissingPermissions } from './MissingPermissions'
import { SETTINGS_PANES, type SettingsGroup } from './SETTINGS_PANES'
import styles from './SettingsMenu.module.css'

const GROUPS = ['MY_ACCOUNT', 'NOTIFICATIONS', 'PRIVACY', 'RESOURCES', 'EXTRAS'] as const

/** What the menu knows about the person. The menu doesn't wait for it: only the rows that need it appear later. */
function useMe() {
  const query = graphql`
    query SettingsMenu_Query {
      me {
        ...SettingsMenu_me
      }
    }
  `
  const { shown } = useQueryState(createOperationDescriptor(getRequest(query), {}), {
    fetchPolicy: 'store-and-network',
  })
  const data = useStoreData(shown?.fragment) as SettingsMenu_Query$data | null
  return useFragmentData<SettingsMenu_me$key>(
    graphql`
      fragment SettingsMenu_me on User {
        discordUser {
          __typename
        }
        ...AccountActions_me
      }
    `,
    data?.me,
  )
}

/** All settings, in groups. Inside a game there are none for the account, which the game itself manages. */
export default function SettingsMenu() {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { showSlide } = useUINav()
  const me = useMe()

  const listed = SETTINGS_PANES.filter(({ isListed }) => isListed?.({ hasFeatureFlag, me }) ?? true)
  const renderPanes = (group: SettingsGroup) =>
    listed
      .filter((pane) => pane.group === group)
      .map(({ id, title, entry = title, englishTitle, testId }) => (
        <UIMenuItem
          key={id}
          name={entry ? t(entry) : englishTitle}
          dataTestId={testId}
          onClick={() => showSlide(id)}
        />
      ))
  return (
    <div className={styles.menu}>
      <MissingPermissions />
      {GROUPS.map((group) => (
        <UIMenuGroup key={group} label={t(group)}>
          {renderPanes(group)}
        </UIMenuGroup>
      ))}
      {!isEmbedded && (
        <AccountActions me={me ?? null} rowsForDevelopers={renderPanes('FOR_DEVELOPERS')}>
          {renderPanes('ACCOUNT_ACTIONS')}
        </AccountActions>
      )}
    </div>
  )
}
