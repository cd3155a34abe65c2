import { expect, it } from 'vitest'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { applyLocalMeetupCheckIn } from './applyLocalMeetupCheckIn'

it('people who were scanned have arrived, even if the guests are not shown to them', () => {
  const environment = createGraphQLEnvironment('graphql')
  environment.commitUpdate((store) => {
    store.create('ada', 'User')
    store.create('walk', 'Event').setValue('ACCEPTED', 'rsvpStatus').setValue(null, 'members')
  })
  applyLocalMeetupCheckIn(environment, 'walk', 'ada', 'W-ADA')
  expect(environment.getStore().getSource().get('walk')).toMatchObject({
    rsvpStatus: 'CHECKED_IN',
    passcode: 'W-ADA',
  })
})
