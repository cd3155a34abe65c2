import { BaseStorage } from '@/core/storage/BaseStorage'
import type { MeetupCheckInQRCode } from './GenerateMeetupCheckInQRCodeMutation'

interface StoredCode extends MeetupCheckInQRCode {
  userId: string
  /** When the next code is due, in milliseconds, by the clock of the device. */
  refreshAt: number
}

class QRCodeStorage extends BaseStorage<{ MEETUP_CHECK_IN: StoredCode | null }> {
  /** Null if the stored code belongs to another person who uses the same device. */
  getMeetupCheckInQRCode(userId: string): StoredCode | null {
    const code = this.get('MEETUP_CHECK_IN')
    return code?.userId === userId ? code : null
  }

  setMeetupCheckInQRCode = (userId: string, code: MeetupCheckInQRCode, refreshAt: number) =>
    this.set('MEETUP_CHECK_IN', { ...code, userId, refreshAt })
}

/** The latest check-in code that was created on this device, with the id of the person it is for. */
export const QRCodeStore = new QRCodeStorage('QRCodeStore', { MEETUP_CHECK_IN: null })
