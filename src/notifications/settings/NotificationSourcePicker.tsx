import { uniq } from 'es-toolkit'
import chevronDown from 'ionicons/svg/chevron-down.svg?raw'
import { graphql } from 'react-relay'
import type { NotificationSourcePicker_me$key } from '@/__generated__/NotificationSourcePicker_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GameCode } from '@/core/tables/GameCode'
import { GAMES } from '@/core/tables/games'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIImage } from '@/ui/images/UIImage'
import { GameSelectorList } from '@/ui/pickers/GameSelectorList'
import { RadioGroup } from '@/ui/pickers/RadioGroup'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { NotificationSettingsGroup } from './NotificationSettingsGroup'
import styles from './NotificationSourcePicker.module.css'

const LAST_ACTIVE_GAME = 'LAST_ACTIVE_GAME'
const ONE_APP = 'ONE_APP'

/** The app that notifies the person: the game that they have played last, or always the same one. */
type NotificationDestination = typeof LAST_ACTIVE_GAME | GameCode

interface Props {
  me: NotificationSourcePicker_me$key
  /** A `NotificationDestination`, if the person has one. */
  destination: string | null | undefined
  onChange: (destination: NotificationDestination) => void
}

/** Lets the person choose which app notifies them. */
export function NotificationSourcePicker({ destination, onChange, ...props }: Props) {
  const { t } = useTranslation()
  const { gameProfiles } = useFragmentData(
    graphql`
      fragment NotificationSourcePicker_me on User {
        gameProfiles {
          game
        }
      }
    `,
    props.me,
  )
  const played = gameProfiles.flatMap((profile) => (profile ? [profile.game as GameCode] : []))
  const app = GAMES[destination ?? '']
  const drawer = useDialog((_, controls) => (
    <UIDialog {...controls} type="drawer">
      <GameSelectorList
        headerText={t('NOTIFICATION_SOURCE')}
        selectableGameShortCodes={uniq([GameCode.QUILLMAR, ...played])}
        onSelectGame={(code) => {
          onChange(code)
          controls.close()
        }}
        onCancel={controls.close}
      />
    </UIDialog>
  ))
  return (
    <NotificationSettingsGroup name={t('NOTIFICATION_SOURCE')}>
      <div className={styles.sources}>
        <RadioGroup
          aria-label={t('NOTIFICATION_SOURCE')}
          radioItems={[
            { id: LAST_ACTIVE_GAME, value: LAST_ACTIVE_GAME, label: t('WILL_RECEIVE_NOTIFICATIONS') },
            { id: ONE_APP, value: ONE_APP, label: t('WILL_RECEIVE_NOTIFICATIONS_ALL') },
          ]}
          value={destination === LAST_ACTIVE_GAME ? LAST_ACTIVE_GAME : ONE_APP}
          onChange={(source) => source === LAST_ACTIVE_GAME && onChange(source)}
          // This option only takes effect once an app is chosen.
          onClickRadioItem={({ value }) => value === ONE_APP && !app && drawer.open()}
        />
        {app && (
          <button type="button" className={styles.app} onClick={() => drawer.open()}>
            <UIImage src={app.logoUrl} alt={t('LOGO')} width={24} height={24} className={styles.logo} />
            <UIText variant="h5" weight="medium" color="medium">
              {app.gameName}
            </UIText>
            <UIIcon icon={chevronDown} size={12} color="medium" />
          </button>
        )}
      </div>
      {drawer.dialog}
    </NotificationSettingsGroup>
  )
}
