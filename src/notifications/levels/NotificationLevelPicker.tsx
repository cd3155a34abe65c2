import checkmark from 'ionicons/svg/checkmark.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ToggleGroup } from '@/ui/inputs/ToggleGroup'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpacer } from '@/ui/text/UISpacer'
import { NOTIFICATION_LEVEL_OPTIONS } from './NOTIFICATION_LEVEL_OPTIONS'
import { NotificationLevel } from './NotificationLevel'
import styles from './NotificationLevelPicker.module.css'

interface Props {
  /** The levels to choose from. */
  notificationOptions: readonly NotificationLevel[]
  /** The label of the switch that mutes. */
  label: string
  description: string
  /** Shown above the levels. */
  menuLabel: string
  isMuted: boolean
  /** Whether the switch can't be changed here. */
  disabled?: boolean
  /** A level that is not offered shows as nothing selected, but stays as it is. */
  notificationSetting: string
  /** The group's own level, which its channels have by default. */
  clubNotificationOption?: string | null
  onChange: (setting: { notificationSetting: string; isMuted: boolean }) => void
}

/** Which messages in a group or a channel somebody is notified of. While it is muted, there are none. */
export default function NotificationLevelPicker({
  notificationOptions,
  label,
  description,
  menuLabel,
  isMuted,
  disabled,
  notificationSetting,
  clubNotificationOption,
  onChange,
}: Props) {
  const { t } = useTranslation()
  const nameOption = (option: NotificationLevel) => {
    if (option !== NotificationLevel.UNSET || !clubNotificationOption)
      return t(NOTIFICATION_LEVEL_OPTIONS[option])
    const isUnset = clubNotificationOption === NotificationLevel.UNSET
    const clubLevel = isUnset ? NotificationLevel.MENTIONS : (clubNotificationOption as NotificationLevel)
    return t('DEFAULT_NOTIFICATION_SETTING', { clubSetting: t(NOTIFICATION_LEVEL_OPTIONS[clubLevel]) })
  }
  return (
    <>
      <UISpacer h={8} />
      <ToggleGroup
        label={label}
        toggleable
        disabled={disabled}
        value={isMuted}
        onOptionChanged={(isMuted) => onChange({ notificationSetting, isMuted })}
        explanation={description}
      />
      <div className={styles.levels}>
        <UIMenuGroup label={menuLabel} disabled={isMuted}>
          {notificationOptions.map((option) => {
            const isSelected = option === notificationSetting
            return (
              <UIMenuItem
                key={option}
                name={nameOption(option)}
                aria-pressed={isSelected}
                color={isSelected ? 'success' : 'dark'}
                hideEndAdornment={!isSelected}
                renderEndAdornment={
                  isSelected ? () => <UIIcon icon={checkmark} size={16} color="success" /> : undefined
                }
                onClick={() => onChange({ notificationSetting: option, isMuted })}
              />
            )
          })}
        </UIMenuGroup>
      </div>
    </>
  )
}
