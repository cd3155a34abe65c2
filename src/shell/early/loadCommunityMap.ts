import { loadGoogleMaps } from '@/map/engine/providers/google/loadGoogleMaps'

/** Loads the map's script, which is larger than everything else, and the map's code, along with the page around it. */
export function loadCommunityMap(): void {
  loadGoogleMaps().catch(() => {})
  import('@/public-web/community-map/CommunityAmbassadorMapQR').catch(() => {})
}
