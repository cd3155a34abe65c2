import { expect, it } from 'vitest'
import { filterActivityCenterSources } from './filterActivityCenterSources'

it('keeps every source, reduced to the kinds that the list shows, in their original order', () => {
  const sources = [
    { name: 'A', dropTypes: ['PARK', 'POST', 'MRL_GYM', 'EVENT'] },
    { name: 'B', dropTypes: ['WEB_AR'] },
    { name: 'C', dropTypes: null },
  ]
  expect(filterActivityCenterSources(sources)).toEqual([
    { name: 'A', dropTypes: ['POST', 'EVENT'] },
    { name: 'B', dropTypes: [] },
    { name: 'C', dropTypes: [] },
  ])
})
