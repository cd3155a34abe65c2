import { expect, it } from 'vitest'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { applyLocalMeetupCheckIn } from './applyLocalMeetupCheckIn'

it('whoever was scanned has arrived, also where nobody may see the guests', () => {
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
