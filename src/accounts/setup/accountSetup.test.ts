import { afterEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'
import type { Account, OnboardingType } from './accountSetup'

afterEach(() => window.simulatedGame?.remove())

const newcomer: Account = {
  hasSetOrvendaId: false,
  shouldShowNux: true,
  featureFlags: [],
  hasAcknowledgedReset: true,
}
const settled = { ...newcomer, hasSetOrvendaId: true, shouldShowNux: false, hasAcknowledgedReset: null }
const inExperiment = { ...newcomer, featureFlags: ['mrl_experiment_one'] }

const ALL = ['orvendaId', 'gameVisibility', 'friendRecommendations', 'services']

it.each<[string, Account, OnboardingType, 'MRL' | null, string, string[]]>([
  ['a newcomer sets up everything', newcomer, undefined, null, 'setup', ALL],
  ['somebody whom a link has brought only chooses an id', newcomer, 'fast', null, 'setup', ['orvendaId']],
  ['a game has its own permissions', newcomer, undefined, 'MRL', 'setup', ALL.slice(0, 3)],
  ['a game skips the set-up', newcomer, 'skip-all', 'MRL', 'app', []],
  ['a game skips all but the id in its experiment', inExperiment, 'skip-all', 'MRL', 'setup', ['orvendaId']],
  ['somebody who is set up goes straight in', settled, undefined, null, 'app', []],
  ['a reset comes first', { ...newcomer, hasAcknowledgedReset: false }, undefined, null, 'reset', ALL],
])('%s', async (_, account, type, game, mode, steps) => {
  vi.resetModules()
  if (game) installSimulatedGame(window, game)
  const { determineAccountSetupSteps, determineAuthenticatedViewMode } = await import('./accountSetup')
  const needed = determineAccountSetupSteps(account, type)
  expect(Object.entries(needed).flatMap(([step, isNeeded]) => (isNeeded ? [step] : []))).toEqual(steps)
  expect(determineAuthenticatedViewMode(account, needed)).toBe(mode)
})
