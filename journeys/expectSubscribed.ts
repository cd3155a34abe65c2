import { expect } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'

/**
 * Waits until somebody's app listens to a topic, by default their own. Anything pushed before that is lost. On a busy
 * machine, a page that has just been opened takes as long to subscribe as to draw a map.
 */
export const expectSubscribed = (
  { data }: Backend,
  person: string,
  topic = `user-${person}`,
): Promise<void> => expect.poll(() => data.realtime.getSubscribers(topic), MAP_TIMEOUT).toContain(person)
