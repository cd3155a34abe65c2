import { waitFor } from '@testing-library/react'
import { expect } from 'vitest'
import type { Backend } from '../backend/createBackend'

/** What is pushed on a topic before the app has subscribed to it is lost. By default, it is Ada's own. */
export const untilSubscribed = ({ control }: Backend, topic = 'user-ada'): Promise<void> =>
  waitFor(() => {
    const topics = control.receivedFrames.flatMap(({ frame }) => frame.subscribe?.topics ?? [])
    expect(topics.map(({ topicId }) => topicId)).toContain(topic)
  })
