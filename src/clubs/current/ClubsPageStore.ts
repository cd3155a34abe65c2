import { BaseStorage } from '@/core/storage/BaseStorage'

class ClubsPageStorage extends BaseStorage<Record<string, string | null>> {
  getCurrentClubId(userId: string): string | null {
    const clubId = this.get(`${userId}:currentClubId`)
    // What is stored may be damaged.
    return typeof clubId === 'string' && clubId ? clubId : null
  }
  setCurrentClubId = (userId: string, clubId: string | null) =>
    void this.set(`${userId}:currentClubId`, clubId)
}

/** The group that each person of this device has looked at last. */
export const ClubsPageStore = new ClubsPageStorage('ClubsPageStore')
