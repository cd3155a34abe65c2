import { BaseStorage } from '@/core/storage/BaseStorage'
import type { MeetupCheckInQRCode } from './GenerateMeetupCheckInQRCodeMutation'

type StoredCode = MeetupCheckInQRCode & { userId: string }

class QRCodeStorage extends BaseStorage<{ MEETUP_CHECK_IN: StoredCode | null }> {
  /** Null if the stored code belongs to another person who uses the same device. */
  getMeetupCheckInQRCode(userId: string): MeetupCheckInQRCode | null {
    const code = this.get('MEETUP_CHECK_IN')
    return code?.userId === userId ? code : null
  }

  setMeetupCheckInQRCode = (userId: string, code: MeetupCheckInQRCode) =>
    this.set('MEETUP_CHECK_IN', { ...code, userId })
}

/** The latest check-in code that was created on this device, with the id of the person it is for. */
export const QRCodeStore = new QRCodeStorage('QRCodeStore', { MEETUP_CHECK_IN: null })
