import { type ReactNode, type Ref, useContext, useId, useImperativeHandle, useMemo, useRef } from 'react'
import { QuillmarPageContext, useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { classNames } from '../classNames'
import { DialogTitleIdContext } from '../dialogs/DialogTitle'
import { LayerSpring } from './LayerSpring'
import styles from './NavLayer.module.css'
import { useReturningFocus } from './useReturningFocus'

interface Props {
  ref: Ref<LayerSpring>
  /** The first position, in percent of the layer's width to the right. */
  startsAt: number
  /** If false, the layer is inert. */
  isInFront: boolean
  isCovered: boolean
  className?: string
  children: ReactNode
}

/** One layer of a navigator, as large as the whole navigator. */
export function NavLayer({ ref, startsAt, isInFront, isCovered, className, children }: Props) {
  const layer = useRef<HTMLDivElement>(null)
  const dimming = useRef<HTMLDivElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: `startsAt` is only the first position
  useImperativeHandle(ref, () => new LayerSpring(layer.current!, dimming.current!, startsAt), [])
  useReturningFocus(layer, isInFront)
  const dialogTitleId = useContext(DialogTitleIdContext)
  const ownId = useId()
  const page = useQuillmarPage()
  const ownPage = useMemo(
    () => ({ ...page, isInteractive: page.isInteractive && isInFront }),
    [page, isInFront],
  )

  return (
    <div ref={layer} tabIndex={-1} inert={!isInFront} className={classNames(styles.layer, className)}>
      <QuillmarPageContext value={ownPage}>
        {/* A dialog is named after the title in front. An inert title would leave it without a name. */}
        <DialogTitleIdContext value={dialogTitleId && (isInFront ? dialogTitleId : ownId)}>
          {children}
        </DialogTitleIdContext>
      </QuillmarPageContext>
      <div ref={dimming} hidden={!isCovered} className={styles.dimming} />
    </div>
  )
}
