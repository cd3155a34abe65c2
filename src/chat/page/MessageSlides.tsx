import type { PropsWithChildren } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { getMessagesPath } from '@/core/navigation/routes/messagePaths'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PAGE_NAV_SPRING_CONFIG } from '@/ui/motion/springs'
import { pageSlide } from '@/ui/slides/PageSlide'
import { PageSlides } from '@/ui/slides/PageSlides'
import { useMessagesOptions } from '../core/MessagesContext'

export const ConversationPage = lazyPart(() => import('../conversation/DmChannelFetcher'), UIDelayedSpinner)

const SLIDES = [
  pageSlide({
    id: 'current-dm',
    path: '/channel/:channelId',
    isList: true,
    Content: ConversationPage,
  }),
  pageSlide({
    id: 'message-requests',
    path: '/requests',
    title: 'MESSAGE_REQUESTS',
    Content: lazyPart(() => import('../requests/MessageRequestsView'), UIDelayedSpinner),
  }),
]

/** The page with the list of conversations, and those that open over it. */
export const MessageSlides = ({ children }: PropsWithChildren) => (
  <PageSlides
    root={getMessagesPath()}
    slides={SLIDES}
    onLastClosed={useMessagesOptions().returnToGame}
    hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.messages.channelList.root}
    animationSpringConfig={PAGE_NAV_SPRING_CONFIG}
  >
    {children}
  </PageSlides>
)
