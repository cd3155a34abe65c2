import type { ComponentProps } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { ConfirmCard } from '@/ui/actions/ConfirmCard'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'

interface Props extends Omit<ComponentProps<typeof ConfirmCard>, 'title'> {
  onCancel: () => unknown
}

/** What both greetings have in common. The phone's back button declines the offer. */
export function Greeting(props: Props) {
  const { t } = useTranslation()
  return (
    <main>
      <HardwareBackRegistrar
        isActive={useIsLayerOpen()}
        priority={HARDWARE_BACK_PRIORITIES.dialogs}
        onHardwareBack={() => void props.onCancel()}
      />
      <ConfirmCard {...props} title={t('DISCOVER_ACTIVITY_AROUND_YOU')} />
    </main>
  )
}
