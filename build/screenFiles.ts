import { parse } from 'node:path'
import type { Plugin } from 'vite'

/** What a signed-in person loads after the first screen, one after the other, until the list of activities is whole. */
const STEPS = {
  app: ['shell/app/SignedInApp.tsx'],
  activities: [
    'activity/page/MapAndActivitiesPageMainContent.tsx',
    'activity/center/RealityChannelActivityCenterPage.tsx',
    'activity/default/DefaultActivityCenterQR.tsx',
    'activity/morletta/MRLActivityCenterQR.tsx',
    // The cards and the map have these in common, and the map needs no cards.
    'ui/badges/communityRoles.ts',
    'ui/badges/AmbassadorBadgeIcon.tsx',
    'ui/badges/CommunityBadgeIcon.tsx',
    'ui/badges/GrimhAmbassadorBadgeIcon.tsx',
    'ui/icons/EventIcon.tsx',
    'ui/icons/ThvBattleIcon.tsx',
    'ui/viewport/getScrollParent.ts',
    'ionicons/dist/svg/add.svg?raw',
  ],
  cards: [
    'activity/default/DefaultActivityCenterMainContent.tsx',
    'meetups/card/EventDetailsProvider.tsx',
    'meetups/card/EventCard.tsx',
    'posts/card/PostPreviewCard.tsx',
    'clubs/card/ClubPreviewCard.tsx',
  ],
}

/** These come at any time. What they share with a step must not bring all of it. */
const APART = [
  'accounts/landing/LandingDialogs.tsx',
  'accounts/reset/ResetAccountDataQR.tsx',
  'accounts/setup/AccountSetupFlowQR.tsx',
  'embed/EmbeddedViewSwitch.tsx',
  'ui/toasts/ShownToast.tsx',
]

/**
 * Puts all that a step adds to those before it in one file. Left alone, the bundler makes a file for every set of screens
 * that share something: dozens of tiny ones, for which a phone waits longer than for their bytes.
 */
export function screenFiles(firstScreen: readonly string[]): Plugin {
  /** By module; null leaves it to the bundler. */
  const files = new Map<string, string | null>()
  return {
    name: 'screen-files',
    apply: 'build',
    buildEnd() {
      const modules = [...this.getModuleIds()]
      const take = (file: string | null, isRoot: (id: string) => boolean | undefined) => {
        const follow = (id: string) => {
          if (files.has(id)) return
          files.set(id, file)
          this.getModuleInfo(id)?.importedIds.forEach(follow)
        }
        modules.filter(isRoot).forEach(follow)
      }
      const takeAll = (file: string | null, roots: readonly string[]) =>
        take(file, (id) => roots.some((root) => id.endsWith(root)))

      files.clear()
      take('main', (id) => this.getModuleInfo(id)?.isEntry)
      for (const root of firstScreen) takeAll(parse(root).name, [root])
      takeAll(null, APART)
      for (const [file, roots] of Object.entries(STEPS)) takeAll(file, roots)
    },
    outputOptions: (options) => ({
      ...options,
      codeSplitting: {
        // A step imports only from those before it, so the files can't form a circle.
        includeDependenciesRecursively: false,
        groups: [{ name: (id) => files.get(id) ?? null }],
      },
    }),
  }
}
