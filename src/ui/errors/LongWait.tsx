import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { reloadPage } from '@/core/loading/reloadPage'
import { TimeMs } from '@/core/time/TimeMs'
import { UIButton } from '../buttons/UIButton'
import { UIText } from '../text/UIText'
import styles from './LongWait.module.css'

const LONG_WAIT_MS = 10 * TimeMs.SECOND

/** Stands below a spinner. Who has looked at it for long can begin anew, instead of waiting until a request fails. */
export function LongWait() {
  const { t } = useTranslation()
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), LONG_WAIT_MS)
    return () => clearTimeout(timer)
  }, [])

  return (
    <div className={styles.place}>
      {isLong && (
        <UIButton color="secondary" onClick={reloadPage}>
          <UIText weight="medium" color="white">
            {t('RELOAD')}
          </UIText>
        </UIButton>
      )}
    </div>
  )
}
