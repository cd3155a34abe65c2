import type { PropsWithChildren } from 'react'
import { NavigationBlocker } from '@/core/navigation/NavigationBlocker'
import { ExperienceGrhMessagesRoutes } from '@/core/navigation/routes/routePatterns'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'
import { GetQuillmarDialogProvider } from '@/ui/get-quillmar/GetQuillmarDialogProvider'

const isElsewhere = (pathname: string) => !pathname.startsWith(ExperienceGrhMessagesRoutes.recentMessages)

const FEATURES = ['CHAT_WITH_OTHER_HUNTERS', 'CONNECT_WITH_LOCAL_COMMUNITIES'] as const

/** Keeps players in their messages. Links to other pages offer the app instead, in the game's words. */
export const CorvantaGetAppProvider = ({ children }: PropsWithChildren) => (
  <GetQuillmarDialogProvider features={FEATURES}>
    <StayInMessages>{children}</StayInMessages>
  </GetQuillmarDialogProvider>
)

const StayInMessages = ({ children }: PropsWithChildren) => (
  <NavigationBlocker shouldBlock={isElsewhere} onNavBlocked={useGetQuillmarDialog().showGetQuillmarDialog}>
    {children}
  </NavigationBlocker>
)
