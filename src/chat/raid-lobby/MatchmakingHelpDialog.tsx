import { graphql } from 'react-relay'
import type { RaidLobbyChatFragment_HostDisplayName_Query } from '@/__generated__/RaidLobbyChatFragment_HostDisplayName_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIText } from '@/ui/text/UIText'
import styles from './MatchmakingHelpDialog.module.css'

const STEPS = ['TEAM_UP_HELP_ONE', 'TEAM_UP_HELP_TWO', 'TEAM_UP_HELP_THREE', 'TEAM_UP_HELP_FOUR'] as const

/** Tells joiners how they get into the raid. */
export default function MatchmakingHelpDialog({ close, ...dialog }: DialogControls) {
  const { t } = useTranslation()
  return (
    <UIDialog {...dialog} type="floating-center" close={close} contentClassName={styles.dialog}>
      <DialogCard
        title={t('INSTRUCTIONS_TO_RAID')}
        buttons={
          <UIButton color="light" onClick={close}>
            {t('CLOSE')}
          </UIButton>
        }
      >
        <div className={styles.steps}>
          <QueryView<RaidLobbyChatFragment_HostDisplayName_Query>
            query={graphql`
              query RaidLobbyChatFragment_HostDisplayName_Query {
                me {
                  id
                  mrlRaidLobbyStatus {
                    lobby {
                      id
                      members {
                        id
                        hostStatus
                        gameProfiles {
                          game
                          codename
                        }
                        user {
                          id
                          displayName
                          username
                        }
                      }
                    }
                  }
                }
              }
            `}
            variables={{}}
            fetchPolicy="store-or-network"
            loading={<UIDelayedSpinner className={styles.loading} />}
            failure={(retry) => (
              <ErrorPanel
                isSmall
                errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}
                reload={retry}
              />
            )}
          >
            {({ me }) => {
              const members = me?.mrlRaidLobbyStatus?.lobby?.members
              const host = members?.find(({ hostStatus }) => hostStatus === 'HOST')
              const name = host?.user?.displayName || host?.user?.username || ''
              // In Morletta, the request and the invitation come from the host's trainer, who has another name.
              const trainer = host?.gameProfiles.find(({ game }) => game === 'MRL')?.codename || name
              const fullName = trainer === name ? name : `${name} (${trainer})`
              return (
                <ol className={styles.list}>
                  {STEPS.map((step, index) => (
                    <li key={step}>
                      <UIText weight="medium" color="dark">
                        {t(step, { hostDisplayName: index === 0 ? fullName : trainer })}
                      </UIText>
                    </li>
                  ))}
                </ol>
              )
            }}
          </QueryView>
        </div>
      </DialogCard>
    </UIDialog>
  )
}
