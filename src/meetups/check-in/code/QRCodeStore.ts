import { BaseStorage } from '@/core/storage/BaseStorage'
import type { MeetupCheckInQRCode } from './GenerateMeetupCheckInQRCodeMutation'

type StoredCode = MeetupCheckInQRCode & { userId: string }

class QRCodeStorage extends BaseStorage<{ MEETUP_CHECK_IN: StoredCode | null }> {
  /** Null for everybody but the person whose code it is: several may use the device. */
  getMeetupCheckInQRCode(userId: string): MeetupCheckInQRCode | null {
    const code = this.get('MEETUP_CHECK_IN')
    return code?.userId === userId ? code : null
  }

  setMeetupCheckInQRCode = (userId: string, code: MeetupCheckInQRCode) =>
    this.set('MEETUP_CHECK_IN', { ...code, userId })
}

/** The last code with which somebody on this device was to be checked in. */
export const QRCodeStore = new QRCodeStorage('QRCodeStore', { MEETUP_CHECK_IN: null })
