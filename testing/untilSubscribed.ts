import { waitFor } from '@testing-library/react'
import { expect } from 'vitest'
import type { Backend } from '../backend/createBackend'

/** What is pushed on a topic before the app has subscribed to it is lost. By default, it is Ada's own. */
export const untilSubscribed = ({ data }: Backend, topic = 'user-ada'): Promise<void> =>
  waitFor(() => expect(data.realtime.getListeners(topic)).not.toEqual([]))
