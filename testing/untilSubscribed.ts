import { waitFor } from '@testing-library/react'
import { expect } from 'vitest'
import type { Backend } from '../backend/createBackend'

/** Waits until the app listens to a topic, by default Ada's own. Anything pushed before that is lost. */
export const untilSubscribed = ({ data }: Backend, topic = 'user-ada'): Promise<void> =>
  waitFor(() => expect(data.realtime.getSubscribers(topic)).not.toEqual([]))
