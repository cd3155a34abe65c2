import { useState } from 'react'
import { UIButton } from '../buttons/UIButton'
import { Samples } from '../gallery/Samples'
import { UIPopper } from './UIPopper'
import { UITooltip } from './UITooltip'

const TOOLTIPS = [
  ['top', 'secondary'],
  ['right', 'dark'],
  ['bottom-start', 'medium'],
  ['left', 'light'],
] as const

export default function PopperGallery() {
  const [open, setOpen] = useState('')
  const toggle = (name: string) => setOpen(open === name ? '' : name)
  const close = () => setOpen('')
  return (
    <>
      <Samples name="Tooltips that close by a tap elsewhere, by Escape and by a back press">
        {TOOLTIPS.map(([placement, color]) => (
          <UITooltip
            key={placement}
            isOpen={open === placement}
            placement={placement}
            backgroundColor={color}
            tooltipContent="Raids begin on the hour"
            onClick={close}
            onClickAway={close}
          >
            <UIButton onClick={() => toggle(placement)}>{placement}</UIButton>
          </UITooltip>
        ))}
      </Samples>
      <Samples name="A panel for which the rest of the app waits">
        <UIPopper
          isOpen={open === 'panel'}
          isModal
          gap={8}
          placement="bottom"
          onClickAway={close}
          renderPopperContent={() => <UIButton onClick={close}>Choose this</UIButton>}
        >
          <UIButton onClick={() => toggle('panel')}>Open</UIButton>
        </UIPopper>
      </Samples>
    </>
  )
}
