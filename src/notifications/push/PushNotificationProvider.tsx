import { type PropsWithChildren, useMemo, useState } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { isStandalone } from '@/core/platform/platform'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { PushNotificationContext } from './PushNotificationContext'

const PhoneNotifications = lazyPart(() => import('./PhoneNotifications'))

interface Props extends PropsWithChildren {
  userId: string
}

function PhoneNotificationProvider({ userId, children }: Props) {
  const [hasNotificationPermission, setHasNotificationPermission] = useState(true)
  const notifications = useMemo(() => ({ hasNotificationPermission }), [hasNotificationPermission])
  return (
    <PushNotificationContext value={notifications}>
      <UIErrorBoundarySilent>
        <PhoneNotifications userId={userId} onPermission={setHasNotificationPermission} />
      </UIErrorBoundarySilent>
      {children}
    </PushNotificationContext>
  )
}

/** Only the phone app has push notifications. Their code loads at the same time as the first tab. */
export const PushNotificationProvider = (props: Props) =>
  isStandalone ? <PhoneNotificationProvider {...props} /> : props.children
