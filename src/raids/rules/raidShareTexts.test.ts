import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { t } from '@/core/i18n/useTranslation'
import { buildEggShareText, buildRaidShareText } from './raidShareTexts'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2030, 0, 1, 12) }))
afterEach(() => void vi.useRealTimers())

const [today, tomorrow] = [1, 2].map((day) => new Date(2030, 0, day, 20, 30).toISOString())

it.each([
  [today, null, 'Raid starts at 8:30 PM'],
  [tomorrow, undefined, 'Raid starts tomorrow at 8:30 PM'],
  [tomorrow, 6, 'Tier 4 mega raid starts tomorrow at 8:30 PM'],
  [today, 13, 'Tier 3 shadow raid starts at 8:30 PM'],
  [today, 99, 'Tier 0 raid starts at 8:30 PM'],
])('describes an egg that hatches at %s, of level %s', (hatchTime, rating, text) => {
  expect(buildEggShareText(t, hatchTime, { rating })).toBe(text)
})

it.each([
  ['', null, 'Raid until 8:30 PM'],
  ['', 5, 'Tier 5 raid until 8:30 PM'],
  ['', 16, 'Tier 6 mega raid until 8:30 PM'],
  ['', 11, 'Tier 1 shadow raid until 8:30 PM'],
  ['Umbrix', 6, 'Tier 4 Umbrix raid until 8:30 PM'],
  ['Umbrix', null, 'Umbrix raid until 8:30 PM'],
  ['Umbrix', 99, 'Umbrix raid until 8:30 PM'],
])('describes a raid against "%s", of level %s', (bossName, rating, text) => {
  expect(buildRaidShareText(t, tomorrow, { bossName, rating })).toBe(text)
})
