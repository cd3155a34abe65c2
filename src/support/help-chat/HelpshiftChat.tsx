import { useEffect, useEffectEvent, useState } from 'react'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { delay } from '@/core/time/timeout'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { GlobalDismissListener } from '@/ui/layers/GlobalDismissListener'
import { layerStack } from '@/ui/layers/layerStack'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import styles from './HelpshiftChat.module.css'
import { loadHelpshift } from './loadHelpshift'

/** How long the widget needs to take in who the person is. */
const UPDATE_MS = 200

interface Props extends DialogControls {
  /** Tells the help desk who is writing. */
  helpshiftProps?: { userId: string; userEmail: string; userName: string }
}

/** Opens and closes the help desk's chat, which the help desk's own script draws over the app. */
export default function HelpshiftChat({ isOpen, close, onDidDismiss, helpshiftProps }: Props) {
  const reportFailure = useReportFailure('HelpshiftChat')
  const [isComing, setIsComing] = useState(false)

  const introduce = useEffectEvent(() => {
    if (!helpshiftProps) return
    window.helpshiftConfig = Object.assign(window.helpshiftConfig ?? {}, helpshiftProps)
    window.Helpshift?.('updateHelpshiftConfig')
  })
  const finish = useEffectEvent(() => close())
  const leave = useEffectEvent(() => onDidDismiss())
  const fail = useEffectEvent((error: unknown) => {
    reportFailure('loadHelpshift', 'open', error)
    close()
  })

  useEffect(() => {
    if (!isOpen) return
    const restoreLayers = layerStack.yieldToForeignWindow()
    let isWanted = true
    const onToggle = ({ visible }: { visible: boolean }) => {
      if (!visible) finish()
    }
    const open = async () => {
      setIsComing(true)
      await loadHelpshift()
      if (!isWanted) return
      introduce()
      await delay(UPDATE_MS)
      if (!isWanted) return
      setIsComing(false)
      window.Helpshift?.('show')
      window.Helpshift?.('open')
      window.Helpshift?.('addEventListener', 'widgetToggle', onToggle)
    }
    open().catch((error) => isWanted && fail(error))
    return () => {
      isWanted = false
      restoreLayers()
      setIsComing(false)
      window.Helpshift?.('removeEventListener', 'widgetToggle', onToggle)
      window.Helpshift?.('close')
      window.Helpshift?.('hide')
      leave()
    }
  }, [isOpen])

  return (
    <>
      <HardwareBackRegistrar
        isActive={isOpen}
        priority={HARDWARE_BACK_PRIORITIES.helpshiftDialog}
        onHardwareBack={close}
      />
      <GlobalDismissListener isActive={isOpen} onGlobalDismissEvent={close} />
      {isComing && <UIDelayedSpinner className={styles.waiting} />}
    </>
  )
}
