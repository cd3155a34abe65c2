import { AppConfig } from '@/core/config/AppConfig'
import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'

const LIMIT_MS = 10 * TimeMs.SECOND

/** The age gate is an outside service: it gets the local date of birth, but neither cookies nor our address. */
const askAgeGate = async (url: string, date: Date): Promise<{ status?: unknown; ageLevel?: unknown }> => {
  const response = await fetch(url, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    credentials: 'omit',
    referrerPolicy: 'no-referrer',
    body: JSON.stringify({
      date_of_birth: { day: date.getDate(), month: date.getMonth() + 1, year: date.getFullYear() },
    }),
  })
  if (!response.ok) throw new Error(`the age gate answered ${response.status}`)
  return response.json()
}

/** Lets the deployment's age gate decide. Rejects when that gives no clear answer. */
export async function checkIsMinorWithAgeGate(date: Date): Promise<boolean> {
  const url = AppConfig.get('QUILLMAR_APP_AGE_GATE_URL')
  if (!url) throw new Error('QUILLMAR_APP_AGE_GATE_URL not defined')
  const { status, ageLevel } = await Promise.race([askAgeGate(url, date), timeout(LIMIT_MS, 'age gate')])
  if (status !== 'SUCCESS') throw new Error(`non-success status: ${status}`)
  if (ageLevel !== 'MINOR' && ageLevel !== 'ADULT') throw new Error(`unrecognized age level: ${ageLevel}`)
  return ageLevel === 'MINOR'
}
