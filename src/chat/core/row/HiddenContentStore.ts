import { BaseStorage } from '@/core/storage/BaseStorage'
import { TimeMs } from '@/core/time/TimeMs'
import type { ReportedEntityKind } from '@/support/reported/ReportedEntityContext'

export const HIDDEN_CONTENT_TTL_MS = 30 * TimeMs.DAY

export const HiddenContentState = {
  /** The person does not want to see it. */
  HIDDEN: 'hidden',
  /** They do, although they have blocked its author. */
  VISIBLE: 'visible',
  /** They do, and without a warning. */
  DISMISSED: 'dismissed',
} as const

export type HiddenContentState = (typeof HiddenContentState)[keyof typeof HiddenContentState]

interface Entry {
  /** When it was written, in milliseconds since 1970. */
  timestamp: number
  state: HiddenContentState
}

class HiddenContentStorage extends BaseStorage<Record<string, Entry>> {
  formatEntityKey = (kind: ReportedEntityKind, id: string): string => `${kind}:${id}`

  setEntityState(kind: ReportedEntityKind, id: string, state: HiddenContentState): void {
    this.set(this.formatEntityKey(kind, id), { timestamp: Date.now(), state })
    this.expire()
  }

  removeEntity(kind: ReportedEntityKind, id: string): void {
    this.remove(this.formatEntityKey(kind, id))
    this.expire()
  }

  /** Forgets what is older than 30 days. */
  expire(): void {
    const oldest = Date.now() - HIDDEN_CONTENT_TTL_MS
    for (const [key, entry] of Object.entries({ ...this.getStore() })) {
      if (entry!.timestamp < oldest) this.remove(key)
    }
  }
}

/**
 * What the person has chosen for content with a warning. Without an entry, the content shows along with its warning,
 * unless they have blocked its author.
 */
export const HiddenContentStore = new HiddenContentStorage('HiddenContentStore')
