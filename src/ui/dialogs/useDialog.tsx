import { isEqual } from 'es-toolkit'
import { type ReactNode, useMemo, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIErrorBoundarySilent } from '../errors/UIErrorBoundarySilent'
import { useToast } from '../toasts/ToastContext'

/** What each opened dialog passes on to its `UIDialog`. */
export interface DialogControls {
  isOpen: boolean
  close: () => void
  /** Called when it has left the screen. */
  onDidDismiss: () => void
}

interface Opening<Request> {
  id: number
  request: Request
  isOpen: boolean
}

let openingCount = 0

/** A separate component, so that the error boundary around it catches errors in `render`. */
const Opened = ({ draw }: { draw: () => ReactNode }) => draw()

/**
 * Opens a dialog with a request, and keeps it mounted until it has left the screen. Each opening mounts a new one. The
 * dialog may be lazy: if its code fails to load, a toast says so, and the person can try again.
 *
 *     const report = useDialog((route: Route, controls) => <ReportDialog route={route} {...controls} />)
 *     <button onClick={() => report.open(route)} /> {report.dialog}
 */
export function useDialog<Request = void>(render: (request: Request, controls: DialogControls) => ReactNode) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const [openings, setOpenings] = useState<readonly Opening<Request>[]>([])

  const operations = useMemo(() => {
    const closeWhere = (isMeant: (opening: Opening<Request>) => boolean) =>
      setOpenings((openings) =>
        openings.map((opening) => (isMeant(opening) ? { ...opening, isOpen: false } : opening)),
      )
    return {
      open(request: Request) {
        openingCount += 1
        const opening = { id: openingCount, request, isOpen: true }
        // People may tap again before the dialog's code has loaded, which must not open it twice.
        const isSame = (other: Opening<Request>) => other.isOpen && isEqual(other.request, request)
        setOpenings((openings) => (openings.some(isSame) ? openings : [...openings, opening]))
      },
      close: () => closeWhere(() => true),
      closeOne: (id: number) => closeWhere((opening) => opening.id === id),
      remove: (id: number) => setOpenings((openings) => openings.filter((opening) => opening.id !== id)),
      // A dialog may be out of sight only because its page is.
      removeClosed: (id: number) =>
        setOpenings((openings) => openings.filter((opening) => opening.id !== id || opening.isOpen)),
    }
  }, [])
  const { open, close, closeOne, remove, removeClosed } = operations

  const fail = (id: number) => {
    remove(id)
    showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
  }
  const dialog = openings.map(({ id, request, isOpen }) => (
    <UIErrorBoundarySilent key={id} onError={() => fail(id)}>
      <Opened
        draw={() =>
          render(request, { isOpen, close: () => closeOne(id), onDidDismiss: () => removeClosed(id) })
        }
      />
    </UIErrorBoundarySilent>
  ))
  return { open, close, dialog, isOpen: openings.some(({ isOpen }) => isOpen) }
}
