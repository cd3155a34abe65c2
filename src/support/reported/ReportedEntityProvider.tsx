import { type PropsWithChildren, useMemo, useState } from 'react'
import { lastPerson } from '@/core/session/lastPerson'
import { BaseStorage } from '@/core/storage/BaseStorage'
import { TimeMs } from '@/core/time/TimeMs'
import { type ReportedEntities, ReportedEntityContext, ReportedEntityKind } from './ReportedEntityContext'

/** When each thing was reported, by its key. */
const ReportedEntityStore = new BaseStorage<Record<string, number>>('ReportedEntityStore')

const RETENTION_MS = 30 * TimeMs.DAY

const readStore = () => ({ ...ReportedEntityStore.getStore() })

function forgetOld(): void {
  for (const [key, time] of Object.entries(readStore())) {
    if (Date.now() - time! > RETENTION_MS) ReportedEntityStore.remove(key)
  }
}

/** People who share a device, such as siblings, must not find out there that one has reported the other's messages. */
const ofPerson = (key: string): string => `${lastPerson.getId()} ${key}`

const getKey = (kind: ReportedEntityKind, id: string): string =>
  ofPerson(kind === ReportedEntityKind.MESSAGE ? id : `${kind}:${id}`)

/** Earlier versions of the app did not say who had reported something. */
function readFirst() {
  for (const [key, time] of Object.entries(readStore())) {
    if (key.includes(' ')) continue
    ReportedEntityStore.remove(key)
    ReportedEntityStore.set(ofPerson(key), time)
  }
  return readStore()
}

export function ReportedEntityProvider({ children }: PropsWithChildren) {
  const [reported, setReported] = useState(readFirst)
  const entities = useMemo<ReportedEntities>(
    () => ({
      addReportedEntity(kind, id) {
        forgetOld()
        ReportedEntityStore.set(getKey(kind, id), Date.now())
        setReported(readStore())
      },
      removeReportedEntity(kind, id) {
        forgetOld()
        ReportedEntityStore.remove(getKey(kind, id))
        setReported(readStore())
      },
      isEntityReported: (kind, id) => Object.hasOwn(reported, getKey(kind, id)),
    }),
    [reported],
  )
  return <ReportedEntityContext value={entities}>{children}</ReportedEntityContext>
}
