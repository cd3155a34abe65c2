import { act, render } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagProvider } from '@/core/flags/FeatureFlagProvider'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { RouteHistoryProvider } from '@/core/navigation/history/RouteHistoryProvider'
import { type Navigate, useNavigate } from '@/core/navigation/useNavigate'
import { useReturnFromMessages } from './useReturnFromMessages'

const LIST = '/experience/grh/messages'
const REQUESTS = `${LIST}/requests`
const ONE = `${LIST}/channel/1`
const TWO = `${LIST}/channel/2`

interface Case {
  way: string
  /** Addresses, and steps back. An address after "=" replaces the previous one. */
  steps: (string | -1)[]
  hasNoList?: boolean
  isGame: boolean
}

const CASES: Case[] = [
  { way: 'straight to a conversation', steps: [ONE], isGame: true },
  { way: 'by the address of the phone app', steps: ['/messages/channel/1', `=${ONE}`], isGame: true },
  { way: 'by the short address', steps: [`${LIST}/1`, `=${ONE}`], isGame: true },
  { way: 'to a second one by a notification', steps: [ONE, '/messages/channel/2', `=${TWO}`], isGame: true },
  { way: 'back from the second one', steps: [ONE, TWO, -1], isGame: true },
  { way: 'by the list', steps: [LIST, ONE], isGame: false },
  { way: 'by the list, to a second one by a notification', steps: [LIST, ONE, TWO, -1], isGame: false },
  { way: 'by the list, after a conversation', steps: [ONE, LIST, TWO], isGame: false },
  { way: 'by the requests', steps: [REQUESTS, ONE], isGame: false },
  { way: 'straight to the requests', steps: ['/messages/requests', `=${REQUESTS}`], isGame: false },
  { way: 'by another page', steps: ['/activity-center', ONE], isGame: false },
  { way: 'by the requests, without a list', steps: [REQUESTS, ONE], hasNoList: true, isGame: true },
]

let navigate: Navigate
let returnToGame: ReturnType<typeof useReturnFromMessages>

function Page() {
  navigate = useNavigate()
  returnToGame = useReturnFromMessages()
  return null
}

it.each(CASES)('returns players who have come $way to the game: $isGame', ({ steps, hasNoList, isGame }) => {
  const [start, ...rest] = steps
  const flags = {
    [FeatureFlag.GRH_EXPERIENCE_THEMED_DMS]: true,
    [FeatureFlag.GRH_EXPERIENCE_GROUP_DMS]: !hasNoList,
  }
  render(
    <GraphQLEnvironmentProvider>
      <MemoryRouter initialEntries={[String(start)]}>
        <FeatureFlagProvider featureFlags={flags}>
          <RouteHistoryProvider>
            <Page />
          </RouteHistoryProvider>
        </FeatureFlagProvider>
      </MemoryRouter>
    </GraphQLEnvironmentProvider>,
  )
  for (const step of rest) {
    act(() => {
      if (step === -1) navigate(-1)
      else if (step.startsWith('=')) navigate(step.slice(1), { replace: true })
      else navigate(step, { state: GO_BACK_ON_CLOSE })
    })
  }
  expect(returnToGame !== undefined).toBe(isGame)
})
