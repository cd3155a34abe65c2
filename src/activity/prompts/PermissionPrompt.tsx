import { type ComponentType, type ReactNode, useEffect, useRef } from 'react'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIText } from '@/ui/text/UIText'
import { PromptCard } from './PromptCard'

export interface PermissionPromptProps {
  justifyContent: 'left' | 'center'
  /** The person has declined. Called after the dialog has closed, so that the parent can remove this row. */
  onDecline?: () => void
}

interface Props extends PermissionPromptProps {
  icon: ReactNode
  text: string
  /** What the dialog shows. */
  Request: ComponentType<{ onAccept: () => void; onDecline: () => void }> & {
    preload: () => Promise<unknown>
  }
}

/** A row that opens a dialog about a permission. It never hides itself: the parent decides whether to draw it. */
export function PermissionPrompt({ icon, text, justifyContent, onDecline, Request }: Props) {
  const hasDeclined = useRef(false)
  useEffect(() => void Request.preload().catch(() => {}), [Request])

  const { open, dialog } = useDialog((_, { isOpen, close, onDidDismiss }) => {
    const decline = () => {
      hasDeclined.current = true
      close()
    }
    const finish = () => {
      onDidDismiss()
      if (hasDeclined.current) onDecline?.()
      hasDeclined.current = false
    }
    return (
      <UIDialog type="floating-center" isOpen={isOpen} close={close} onDidDismiss={finish}>
        <Request onAccept={close} onDecline={decline} />
      </UIDialog>
    )
  })
  return (
    <>
      <PromptCard icon={icon} justifyContent={justifyContent} onClick={() => open()}>
        <UIText variant="subtitle2">{text}</UIText>
      </PromptCard>
      {dialog}
    </>
  )
}
