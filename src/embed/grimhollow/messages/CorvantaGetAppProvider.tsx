import { type PropsWithChildren, useMemo } from 'react'
import { NavigationBlocker } from '@/core/navigation/NavigationBlocker'
import { ExperienceGrhMessagesRoutes } from '@/core/navigation/routes/routePatterns'
import { useDialog } from '@/ui/dialogs/useDialog'
import { GetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialog'
import { GetQuillmarDialogContext } from '@/ui/get-quillmar/GetQuillmarDialogContext'

const isElsewhere = (pathname: string) => !pathname.startsWith(ExperienceGrhMessagesRoutes.recentMessages)

/** Keeps players in their messages. Whatever leads elsewhere offers the app, in the game's words. */
export function CorvantaGetAppProvider({ children }: PropsWithChildren) {
  const { open, dialog } = useDialog((_, controls) => <GetQuillmarDialog {...controls} />)
  const opener = useMemo(() => ({ showGetQuillmarDialog: () => open() }), [open])
  return (
    <GetQuillmarDialogContext value={opener}>
      <NavigationBlocker shouldBlock={isElsewhere} onNavBlocked={opener.showGetQuillmarDialog}>
        {children}
      </NavigationBlocker>
      {dialog}
    </GetQuillmarDialogContext>
  )
}
