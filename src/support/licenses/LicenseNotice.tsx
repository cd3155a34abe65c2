import { useEffect, useEffectEvent, useState } from 'react'
import { useOnNetworkRecovery } from '@/core/http/useOnNetworkRecovery'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import styles from './LicenseNotice.module.css'

/** Three empty lines come before an entry, and four before its text. */
const ENTRY_START = /(?<=[^\n]\n{4})(?=\S)/

async function fetchNotice(): Promise<string> {
  const response = await fetch(`${import.meta.env.BASE_URL}licenses.txt`)
  if (!response.ok) throw new Error(`licenses.txt: ${response.status}`)
  return response.text()
}

/** The licences of everything that the app is built from, which the build writes to a file. */
export function LicenseNotice() {
  const { t } = useTranslation()
  const [notice, setNotice] = useState<string>()
  const [hasFailed, setHasFailed] = useState(false)

  const load = async () => {
    setHasFailed(false)
    try {
      setNotice(await fetchNotice())
    } catch (error) {
      logError('fetch', 'load', 'LicenseNotice', error)
      setHasFailed(true)
    }
  }
  const start = useEffectEvent(load)
  useEffect(() => void start(), [])
  useOnNetworkRecovery(() => hasFailed && load())

  if (hasFailed) return <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG')} reload={load} />
  if (notice === undefined) return <UIDelayedSpinner />
  return (
    <div lang="en" translate="no" className={styles.notice}>
      {notice.split(ENTRY_START).map((entry) => (
        <div key={entry}>{entry}</div>
      ))}
    </div>
  )
}
