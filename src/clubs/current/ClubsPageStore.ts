import { BaseStorage } from '@/core/storage/BaseStorage'

class ClubsPageStorage extends BaseStorage<Record<string, string | null>> {
  getCurrentClubId(userId: string): string | null {
    const clubId = this.get(`${userId}:currentClubId`)
    // The stored value may be damaged.
    return typeof clubId === 'string' && clubId ? clubId : null
  }
  setCurrentClubId = (userId: string, clubId: string | null) =>
    void this.set(`${userId}:currentClubId`, clubId)
}

/** The group that each person on this device last looked at. */
export const ClubsPageStore = new ClubsPageStorage('ClubsPageStore')
