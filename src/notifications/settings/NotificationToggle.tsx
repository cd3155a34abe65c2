import type { ReactNode } from 'react'
import { ToggleGroup, type ToggleOption } from '@/ui/inputs/ToggleGroup'
import { usePushNotifications } from '../push/PushNotificationContext'
import { NotificationScope } from './NotificationScope'

interface Props<Value> {
  label: string
  /** On or off, or a `NotificationScope`. */
  value: Value
  onChange: (value: Value) => void
  /** The circles of people to choose from. Without them, the setting applies to anyone. */
  options?: readonly ToggleOption<Value>[]
  explanation?: ReactNode
}

/** Whether the person is notified of something. Without the phone's permission it shows as off, and can't be changed. */
export function NotificationToggle<Value extends string | boolean>({
  value,
  onChange,
  ...texts
}: Props<Value>) {
  const { hasNotificationPermission } = usePushNotifications()
  const [off, on] =
    typeof value === 'boolean' ? [false, true] : [NotificationScope.NONE, NotificationScope.ANYONE]
  return (
    <ToggleGroup
      {...texts}
      // The switch remembers its first value, so it is remounted when the permission changes that value.
      key={String(hasNotificationPermission)}
      toggleable
      disabled={!hasNotificationPermission}
      value={hasNotificationPermission ? value : (off as Value)}
      disabledValue={off as Value}
      enabledValue={on as Value}
      onOptionChanged={onChange}
    />
  )
}
