import { expect } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import { DRAWN } from './DRAWN'

/**
 * What is pushed on a topic before somebody has subscribed to it is lost. By default, it is their own. On a busy machine, a
 * page that has just been opened needs as long for it as for a map.
 */
export const expectToListen = ({ data }: Backend, person: string, topic = `user-${person}`): Promise<void> =>
  expect.poll(() => data.realtime.getListeners(topic), DRAWN).toContain(person)
