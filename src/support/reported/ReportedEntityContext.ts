import { createContext, useContext } from 'react'

/** What can be reported and is then hidden from whoever reported it. */
export const ReportedEntityKind = {
  POST: 'post',
  MESSAGE: 'message',
  EVENT: 'event',
  COMMENT: 'comment',
} as const

export type ReportedEntityKind = (typeof ReportedEntityKind)[keyof typeof ReportedEntityKind]

export interface ReportedEntities {
  /** For a post, `id` is that of its map object. */
  addReportedEntity(kind: ReportedEntityKind, id: string): void
  removeReportedEntity(kind: ReportedEntityKind, id: string): void
  isEntityReported(kind: ReportedEntityKind, id: string): boolean
}

export const ReportedEntityContext = createContext<ReportedEntities>({
  addReportedEntity: () => {},
  removeReportedEntity: () => {},
  isEntityReported: () => false,
})

/** What the person has reported on this device. It stays hidden for 30 days, whatever moderation decides. */
export const useReportedEntities = (): ReportedEntities => useContext(ReportedEntityContext)
