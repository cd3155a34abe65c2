import { type ReactNode, useState } from 'react'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { UIButton } from '@/ui/buttons/UIButton'
import { Samples } from '@/ui/gallery/Samples'
import { UIBreakpointProvider } from '@/ui/viewport/UIBreakpointProvider'
import { type EventRenderer, EventRendererContext } from '../actions/EventRendererContext'
import { MeetupWebStoreBanner } from '../web-store/MeetupWebStoreBanner'
import { MrlRewardsBanner } from './rewards/MrlRewardsBanner'
import { PasscodeBanner } from './rewards/PasscodeBanner'
import { CheckInSuccessView } from './success/CheckInSuccessView'

const renderer = {
  event: { id: 'harbour-walk', name: 'Harbour walk', game: 'MRL', passcode: 'HARB-ADA-5187' },
  entryData: { entryPoint: 'Gallery' },
} as EventRenderer

const track = async () => {}
const ANALYTICS = {
  contextArgs: {},
  trackClientAction: track,
  trackPublicClientAction: track,
  trackClientTeamUpAction: track,
}

const Sample = ({ isWeb, isMrlGameMap, children }: Partial<EventRenderer> & { children: ReactNode }) => (
  <EventRendererContext value={{ ...renderer, isWeb: Boolean(isWeb), isMrlGameMap: Boolean(isMrlGameMap) }}>
    <AnalyticsContext value={ANALYTICS}>{children}</AnalyticsContext>
  </EventRendererContext>
)

function CheckedIn({ name, ...place }: Partial<EventRenderer> & { name: string }) {
  const [isOpen, setIsOpen] = useState(false)
  const [isMounted, setIsMounted] = useState(false)
  const open = () => {
    setIsOpen(true)
    setIsMounted(true)
  }
  return (
    <>
      <UIButton onClick={open}>{name}</UIButton>
      {isMounted && (
        <Sample {...place}>
          <CheckInSuccessView
            isOpen={isOpen}
            close={() => setIsOpen(false)}
            onDidDismiss={() => setIsMounted(false)}
          />
        </Sample>
      )}
    </>
  )
}

export default function CheckInGallery() {
  return (
    <UIBreakpointProvider>
      <Samples name="Somebody has checked in">
        <CheckedIn name="In the app" />
        <CheckedIn name="On the discovery site" isWeb />
        <CheckedIn name="On the game’s map" isWeb isMrlGameMap />
      </Samples>
      <Samples name="Their reward: a promo code, or something in the game">
        <Sample>
          <PasscodeBanner />
          <MrlRewardsBanner />
        </Sample>
      </Samples>
      <Samples name="The web store">
        <MeetupWebStoreBanner onClickWebStoreLink={() => {}} />
        <MeetupWebStoreBanner themeStyle="dark" onClickWebStoreLink={() => {}} />
      </Samples>
    </UIBreakpointProvider>
  )
}
