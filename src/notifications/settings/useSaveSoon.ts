import { debounce } from 'es-toolkit'
import { useEffect, useMemo } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import { TimeMs } from '@/core/time/TimeMs'

/** Saves what a person has chosen in the end: soon after the last change, or as they leave, so that they find it again. */
export function useSaveSoon<Choice>(save: (environment: Environment, choice: Choice) => unknown) {
  const environment = useRelayEnvironment()
  const saveSoon = useMemo(
    () => debounce((choice: Choice) => void save(environment, choice), TimeMs.SECOND),
    [environment, save],
  )
  useEffect(() => saveSoon.flush, [saveSoon])
  return saveSoon
}
