import type { Environment } from 'relay-runtime'
import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { sendLastRequest } from '@/core/graphql/lastRequests'
import { isStandalone } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { lastPerson } from '@/core/session/lastPerson'
import { storedSession } from '@/core/session/storedSession'
import { getBackendNow } from '@/core/time/getBackendNow'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { MeetupReminderStore } from './background/MeetupReminderStore'
import { endUnconfirmedShare } from './sharing/own-shares/endUnconfirmedShare'
import { removeOwnShares } from './sharing/own-shares/ownShares'
import { StopDmLocationSharingSessionMutation } from './sharing/own-shares/StopDmLocationSharingSessionMutation'
import { stopShare } from './sharing/own-shares/stopShare'
import { getUnconfirmedIds, UnconfirmedShareStore } from './sharing/own-shares/UnconfirmedShareStore'
import { stopPhoneUploads } from './sharing/uploads/phoneUploads'

const TIMEOUT_MS = 2 * TimeMs.SECOND

/**
 * Call this before somebody signs out or switches accounts, while the tokens of their session are still there. It ends
 * their shares from this device, and the phone stops watching where they are. Waits for two seconds at most, and never
 * rejects. If the backend can't be reached, the phone ends the shares later, and a browser does so when the person
 * comes back.
 */
export async function endLocationServices(environment: Environment): Promise<void> {
  const attempt = async (name: string, step: () => Promise<unknown>) => {
    try {
      await step()
    } catch (error) {
      logError(name, 'endLocationServices', 'endLocationServices', error)
    }
  }
  const endSharesEverywhere = async () => {
    const ended = removeOwnShares()
    const session = await storedSession.read()
    if (!session.sessionToken) {
      // The backend has ended their session, and accepts nothing more. The shares end when they sign in again.
      for (const { id, userId } of ended)
        UnconfirmedShareStore.set(id, { userId, shareId: id, askedAt: getBackendNow() })
      return
    }
    const { mutation } = StopDmLocationSharingSessionMutation
    const end = (sessionId: string): Promise<unknown> =>
      isStandalone
        ? sendLastRequest(`share ${sessionId}`, session, mutation, { input: { sessionId } })
        : stopShare(environment, sessionId)
    // Not in turn: people who are leaving can't wait for the response to a start that is still on its way.
    const others = getUnconfirmedIds(lastPerson.getId()).map((id) => endUnconfirmedShare(environment, id))
    await Promise.all([...others, ...ended.map(({ id }) => end(id))])
  }
  const steps = [attempt('endShares', endSharesEverywhere), attempt('stopPhoneUploads', stopPhoneUploads)]
  if (isStandalone) {
    steps.push(
      attempt('stopListener', () => QuillmarBackgroundLocation.stopListener()),
      attempt('removeAllGeofences', async () => {
        await QuillmarBackgroundLocation.removeAllGeofences()
        MeetupReminderStore.clear()
      }),
    )
  }
  await Promise.race([Promise.all(steps), delay(TIMEOUT_MS)])
}
