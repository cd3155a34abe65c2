import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { AccountSetupFlow_me$key } from '@/__generated__/AccountSetupFlow_me.graphql'
import type { AccountSetupFlow_query$key } from '@/__generated__/AccountSetupFlow_query.graphql'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { AppInterop } from '@/core/host/AppInterop'
import { isEmbedded } from '@/core/host/hostBridge'
import { useOnReturn } from '@/core/state/useOnReturn'
import { UIWizard } from '@/ui/steps/UIWizard'
import { AccountSetupSlideKey } from './AccountSetupSlideKey'
import { AccountSetupWelcomeSlide } from './AccountSetupWelcomeSlide'
import type { SetupStepsNeeded } from './accountSetup'
import { getAnsweredSteps, markStepAnswered } from './answeredSteps'
import { chooseSlides } from './chooseSlides'
import { AccountSetupOrvendaFriendsSlide } from './friends/AccountSetupOrvendaFriendsSlide'
import { AccountSetupOrvendaGamesSlide } from './games/AccountSetupOrvendaGamesSlide'
import { AccountSetupOrvendaIdSlide } from './id/AccountSetupOrvendaIdSlide'
import { MarkNuxShownMutation } from './MarkNuxShownMutation'
import { AccountSetupOrvendaNotificationsSlide } from './permissions/AccountSetupOrvendaNotificationsSlide'

export interface AccountSetupFlowProps {
  stepsNeeded: SetupStepsNeeded
  /** Hides the back button. Inside a game there is no landing page to go back to. */
  disableBack: boolean
  /** Leaves the set-up for the landing page. */
  closeAndReset: () => void
  /** Resolves when the app has replaced the set-up. */
  finishSetupFlow: () => Promise<void>
}

interface Props extends AccountSetupFlowProps {
  /** Null when the query has failed. */
  me: AccountSetupFlow_me$key | null | undefined
  query: AccountSetupFlow_query$key | null
}

/** The steps that a newcomer goes through, forward only. */
export function AccountSetupFlow({
  stepsNeeded,
  disableBack,
  closeAndReset,
  finishSetupFlow,
  ...refs
}: Props) {
  const environment = useRelayEnvironment()
  const me = useFragmentData(
    graphql`
      fragment AccountSetupFlow_me on User {
        id
        gameProfiles {
          __typename
        }
        ...AccountSetupOrvendaGamesSlide_me
        ...AccountSetupOrvendaFriendsSlide_me
      }
    `,
    refs.me ?? null,
  )
  const query = useFragmentData(
    graphql`
      fragment AccountSetupFlow_query on Query {
        getFriendRecommendations {
          __typename
        }
        ...AccountSetupOrvendaFriendsSlide_query
      }
    `,
    refs.query,
  )
  const refresh = useRefresh()
  // They may have been through the set-up in a game. Continuing with the old choices here would undo what they chose.
  useOnReturn(useIsAppActive(), () => me && refresh())
  // Chosen only once: newer data must not change the steps while somebody goes through them.
  const [slides] = useState(() => {
    const offer =
      me && query
        ? {
            hasGameProfiles: me.gameProfiles.length > 0,
            hasRecommendations: query.getFriendRecommendations.length > 0,
          }
        : null
    return chooseSlides(stepsNeeded, offer, me ? getAnsweredSteps(me.id) : {})
  })

  // After the last step, back presses belong to the app, which is about to open.
  const [isFinished, setIsFinished] = useState(false)
  const finishSetup = () => {
    setIsFinished(true)
    // Steps that were left out because their data could not be loaded are asked at the next start. If this fails, the
    // next start opens the set-up again, with every step already answered.
    if (me && query) MarkNuxShownMutation.commit(environment).catch(() => {})
    return finishSetupFlow()
  }

  const renderSlide = (slide: AccountSetupSlideKey, isActive: boolean, next: () => unknown) => {
    switch (slide) {
      case AccountSetupSlideKey.ORVENDA_ID:
        return <AccountSetupOrvendaIdSlide next={next} />
      case AccountSetupSlideKey.ORVENDA_GAMES:
        return me && <AccountSetupOrvendaGamesSlide me={me} next={next} />
      case AccountSetupSlideKey.ORVENDA_FRIENDS:
        return me && query && <AccountSetupOrvendaFriendsSlide me={me} query={query} next={next} />
      case AccountSetupSlideKey.ORVENDA_NOTIFICATIONS:
        return <AccountSetupOrvendaNotificationsSlide isActive={isActive} next={next} />
      case AccountSetupSlideKey.EXIT_FLOW:
        return <AccountSetupWelcomeSlide next={next} />
    }
  }

  return (
    <UIWizard
      showBackButton={(index) => index === 0 && !disableBack}
      respectSafeArea={!isEmbedded}
      enableHardwareBack={!isFinished}
      onClickBack={(index) => {
        // A game may show this page again later, and the landing page inside it leads only back to the game.
        if (index === 0 && (!disableBack || AppInterop.logout())) closeAndReset()
      }}
    >
      {({ activeIndex, goToSlide }) =>
        slides.map((slide, index) => {
          const next = () => {
            if (me) markStepAnswered(me.id, slide)
            return index < slides.length - 1 ? goToSlide(index + 1) : finishSetup()
          }
          return renderSlide(slide, index === activeIndex, next)
        })
      }
    </UIWizard>
  )
}
