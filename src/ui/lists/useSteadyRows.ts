import { type ReactElement, useState } from 'react'

/**
 * Keeps rows in place while somebody chooses from them, even if the list itself changes its order. New rows go to the
 * end. Rows with equal keys count as the same, and another `subject` starts a new list.
 */
export function useSteadyRows(rows: readonly ReactElement[], subject: string): ReactElement[] {
  const [known, setKnown] = useState({ subject, keys: new Set<string | null>() })
  const isSame = known.subject === subject
  const keys = new Set([...(isSame ? known.keys : []), ...rows.map(({ key }) => key)])
  if (!isSame || keys.size > known.keys.size) setKnown({ subject, keys })
  const rowsByKey = new Map(rows.map((row) => [row.key, row]))
  return [...keys].flatMap((key) => rowsByKey.get(key) ?? [])
}
