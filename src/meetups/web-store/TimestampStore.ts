import { BaseStorage } from '@/core/storage/BaseStorage'
import { TimeMs } from '@/core/time/TimeMs'

class TimestampStorage extends BaseStorage<{ lastWebstoreToastAt: number }> {
  getLastWebstoreToastTimestamp = () => this.get('lastWebstoreToastAt')
  setLastWebstoreToastTimestamp = (time: number) => this.set('lastWebstoreToastAt', time)
}

/** When the person was last shown something that should not appear too often, in milliseconds. */
export const TimestampStore = new TimestampStorage('TimestampStore')

export function wasWebStoreToastShownWithinWeek(): boolean {
  const shownAt = TimestampStore.getLastWebstoreToastTimestamp()
  return shownAt !== undefined && Date.now() - shownAt < TimeMs.WEEK
}

export const markWebStoreToastShown = (): void =>
  void TimestampStore.setLastWebstoreToastTimestamp(Date.now())
