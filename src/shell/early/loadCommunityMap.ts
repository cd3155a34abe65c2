import { loadGoogleMaps } from '@/map/engine/providers/google/loadGoogleMaps'

/** Loads the map's script, which is larger than all else, and the map's code beside the code of the page around it. */
export function loadCommunityMap(): void {
  loadGoogleMaps().catch(() => {})
  import('@/public-web/community-map/CommunityAmbassadorMapQR').catch(() => {})
}
