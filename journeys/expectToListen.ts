import { expect } from '@playwright/test'
import type { Backend } from '../backend/createBackend'

/** What is pushed on a topic before somebody has subscribed to it is lost. By default, it is their own. */
export const expectToListen = ({ data }: Backend, person: string, topic = `user-${person}`): Promise<void> =>
  expect.poll(() => data.realtime.getListeners(topic)).toContain(person)
