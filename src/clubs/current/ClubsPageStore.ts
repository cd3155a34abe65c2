import { BaseStorage } from '@/core/storage/BaseStorage'

class ClubsPageStorage extends BaseStorage<Record<string, string | null>> {
  getCurrentClubId = (userId: string) => this.get(`${userId}:currentClubId`) || null
  setCurrentClubId = (userId: string, clubId: string | null) =>
    void this.set(`${userId}:currentClubId`, clubId)
}

/** The group that each person of this device has looked at last. */
export const ClubsPageStore = new ClubsPageStorage('ClubsPageStore')
