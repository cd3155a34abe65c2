import { parse } from 'node:path'
import { partition } from 'es-toolkit'
import type { Plugin } from 'vite'

/** What a signed-in person loads after the first screen, in this order, until the list of activities is complete. */
const STEPS = {
  app: ['shell/app/SignedInApp.tsx'],
  activities: [
    'activity/page/MapAndActivitiesPageMainContent.tsx',
    'activity/center/RealityChannelActivityCenterPage.tsx',
    'activity/default/DefaultActivityCenterQR.tsx',
    'activity/morletta/MRLActivityCenterQR.tsx',
    // The cards and the map share these. In the step of the cards, the map would have to load all cards.
    'ui/badges/communityRoles.ts',
    'ui/badges/AmbassadorBadgeIcon.tsx',
    'ui/badges/CommunityBadgeIcon.tsx',
    'ui/badges/GrimhAmbassadorBadgeIcon.tsx',
    'ui/icons/EventIcon.tsx',
    'ui/icons/FlameIcon.tsx',
    'ui/icons/MapPinIcon.tsx',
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

/**
 * These screens can load at any time. What they share with a step gets a file of its own, or they would load the whole
 * step.
 */
const APART = [
  'accounts/landing/LandingDialogs.tsx',
  'accounts/reset/ResetAccountDataQR.tsx',
  'accounts/setup/AccountSetupFlowQR.tsx',
  'embed/EmbeddedViewSwitch.tsx',
  'ui/toasts/ShownToast.tsx',
]

/**
 * Puts everything that a step adds to the ones before it into one file. By default the bundler creates a file for every
 * set of screens that share something: dozens of tiny ones, which take a phone longer to request than to download.
 */
export function screenFiles(firstScreen: readonly string[]): Plugin {
  /** The name of the file for each module. The bundler decides about the others. */
  const files = new Map<string, string>()
  return {
    name: 'screen-files',
    apply: 'build',
    buildEnd() {
      const modules = [...this.getModuleIds()]
      /** The roots and everything that they import, without modules that already have a file. */
      const collect = (roots: readonly string[]): Set<string> => {
        const found = new Set<string>()
        const follow = (id: string) => {
          if (files.has(id) || found.has(id)) return
          found.add(id)
          this.getModuleInfo(id)?.importedIds.forEach(follow)
        }
        roots.forEach(follow)
        return found
      }
      const find = (root: string): string =>
        modules.find((id) => id.endsWith(root)) ?? this.error(`There is no ${root} to make a file for`)
      const put = (file: string, found: Iterable<string>) => {
        for (const id of found) files.set(id, file)
      }

      files.clear()
      put('main', collect(modules.filter((id) => this.getModuleInfo(id)?.isEntry)))
      for (const root of firstScreen) put(parse(root).name, collect([find(root)]))
      const apart = collect(APART.map(find))
      for (const [step, roots] of Object.entries(STEPS)) {
        const [shared, own] = partition([...collect(roots.map(find))], (id) => apart.has(id))
        put(`${step}-basics`, shared)
        put(step, own)
      }
    },
    outputOptions: (options) => ({
      ...options,
      codeSplitting: {
        // Safe to switch off: a step only imports from earlier ones, so the files can't import each other in a circle.
        includeDependenciesRecursively: false,
        groups: [{ name: (id) => files.get(id) ?? null, debugName: 'screen files' }],
      },
    }),
  }
}
