import type { ComponentType } from 'react'
import { usePreload } from '@/core/loading/usePreload'
import { UIIconButton } from '../actions/UIIconButton'
import { useDialog } from '../dialogs/useDialog'
import { UIDialogPane } from './UIDialogPane'

interface Props {
  icon: string
  /** What the button does, for people who can't see the icon. */
  label: string
  title: string
  /** What the pane shows: a `lazyPart`. */
  Content: ComponentType<{ close: () => void }> & { preload: () => Promise<unknown> }
  className?: string
}

/** An icon in a header that opens a scrolling pane. */
export function HeaderPaneButton({ icon, label, title, Content, className }: Props) {
  usePreload(Content)
  const pane = useDialog((_, controls) => (
    <UIDialogPane {...controls} headerText={title} scrollable>
      <Content close={controls.close} />
    </UIDialogPane>
  ))
  return (
    <>
      <UIIconButton
        icon={icon}
        size={24}
        color="dark"
        aria-label={label}
        className={className}
        onClick={() => pane.open()}
      />
      {pane.dialog}
    </>
  )
}
