import { type PropsWithChildren, useMemo } from 'react'
import { NavigationBlocker } from '@/core/navigation/NavigationBlocker'
import { ExperienceGrhMessagesRoutes } from '@/core/navigation/routes/routePatterns'
import { useDialog } from '@/ui/dialogs/useDialog'
import { GetQuillmarDialog, type GetQuillmarDialogProps } from '@/ui/get-quillmar/GetQuillmarDialog'
import { GetQuillmarDialogContext } from '@/ui/get-quillmar/GetQuillmarDialogContext'

const isElsewhere = (pathname: string) => !pathname.startsWith(ExperienceGrhMessagesRoutes.recentMessages)

const FEATURES = ['CHAT_WITH_OTHER_HUNTERS', 'CONNECT_WITH_LOCAL_COMMUNITIES'] as const

const CorvantaGetAppDialog = (props: GetQuillmarDialogProps) => (
  <GetQuillmarDialog {...props} features={FEATURES} />
)

/** Keeps players in their messages. Whatever leads elsewhere offers the app, in the game's words. */
export function CorvantaGetAppProvider({ children }: PropsWithChildren) {
  const { open, dialog } = useDialog((_, controls) => <CorvantaGetAppDialog {...controls} />)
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
