import { parse } from 'node:path'
import { partition } from 'es-toolkit'
import type { Plugin } from 'vite'
import { LATER_KIT, SECOND_HALF } from './firstScreen.ts'

/** What a signed-in person loads after the first screen, in this order, until the list of activities is complete. */
const STEPS = {
  app: ['shell/app/SignedInApp.tsx'],
  activities: [
    'activity/page/MapAndActivitiesPageMainContent.tsx',
    'activity/center/RealityChannelActivityCenterPage.tsx',
    'activity/default/DefaultActivityCenterQR.tsx',
    'activity/morletta/MRLActivityCenterQR.tsx',
  ],
  cards: [
    'activity/default/DefaultActivityCenterMainContent.tsx',
    'meetups/card/EventDetailsProvider.tsx',
    'meetups/card/EventCard.tsx',
    'posts/card/PostPreviewCard.tsx',
    'clubs/card/ClubPreviewCard.tsx',
  ],
}

/** They send the first requests before everything else has come, and must not wait for it. */
const REQUESTS = [
  'shell/early/askFirstQuestions.ts',
  'shell/early/askForPublicMeetup.ts',
  'shell/early/loadCommunityMap.ts',
]

/** What only the list of one game has. It has some of the map's cards. */
const MORLETTA = [
  'activity/morletta/MorlettaSections.tsx',
  'map/objects/cards/power-spots/MrlPowerspotCard.tsx',
  'map/objects/cards/routes/MrlRouteInfoCard.tsx',
  'map/objects/sharing/ShareMapObjectPaneProvider.tsx',
  'raids/cards/RaidOption.tsx',
  'raids/team-up/map-button/TeamUpIcon.tsx',
]

/** The map comes in place of the cards, or after them. */
const MAP = [
  'map/page/root/ActivityCenterMap.tsx',
  'map/filters/MapFilterPillBar.tsx',
  'map/engine/providers/google/openGoogleMap.ts',
]

/** What people without an account load in place of the first screen's second half. What both need is in "kit". */
const PUBLIC_PAGES = 'public-web/PublicSiteRoot.tsx'

/** These pages load a map later. */
const PUBLIC_MAP = [
  'public-web/community-map/CommunityAmbassadorMapQR.tsx',
  'map/engine/providers/google/openGoogleMap.ts',
]

/** People report something from these pages, too. */
const REPORT_DIALOG = 'support/report/ReportDialogPane.tsx'

/** All that these pages load later, which must not bring the app along. */
const PUBLIC_PARTS = [
  ...PUBLIC_MAP,
  REPORT_DIALOG,
  'public-web/get-the-app/QRCodeDownloadDialog.tsx',
  'public-web/report/ReportMeetupFlow.tsx',
  'ui/toasts/ShownToast.tsx',
]

/**
 * These screens can load at any time. What they share with a step gets a file of its own, or they would load the whole
 * step.
 */
const APART = [
  'accounts/landing/LandingDialogs.tsx',
  'accounts/reset/ResetAccountDataQR.tsx',
  'accounts/setup/AccountSetupFlowQR.tsx',
  'embed/frame/EmbeddedViewSwitch.tsx',
  'embed/host-pages/EmbedRouteRoot.tsx',
  'shell/oauth/OAuthRouteRoot.tsx',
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
    buildEnd(error) {
      if (error) return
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
        modules.find((id) => id.endsWith(root)) ??
        this.error(`A list in build/ names ${root}, which the app doesn't load`)
      const put = (file: string, found: Iterable<string>) => {
        for (const id of found) files.set(id, file)
      }

      files.clear()
      put('main', collect(modules.filter((id) => this.getModuleInfo(id)?.isEntry)))
      const publicModules = collect([find(PUBLIC_PAGES)])
      const isPublic = (id: string) => publicModules.has(id)
      const allPublicModules = collect([
        ...modules.filter((id) => /\/public-web\/(?!.*gallery)/.test(id)),
        find(REPORT_DIALOG),
      ])
      const firstModules = collect(firstScreen.map(find))
      const isEarly = (id: string) => firstModules.has(id) || allPublicModules.has(id)
      put('main', [...collect(REQUESTS.map(find))].filter(isEarly))
      for (const root of REQUESTS) put(parse(root).name, collect([find(root)]))
      for (const root of firstScreen) {
        if (root === SECOND_HALF) {
          put('kit', [...collect([find(root)])].filter(isPublic))
          put(
            LATER_KIT,
            [...collect([find(root)])].filter((id) => allPublicModules.has(id)),
          )
        }
        put(parse(root).name, collect([find(root)]))
      }
      const ofOthers = (id: string) => !id.includes('/public-web/')
      put('public-basics', [...collect([find(PUBLIC_PAGES)])].filter(ofOthers))
      put(parse(PUBLIC_PAGES).name, collect([find(PUBLIC_PAGES)]))
      const inLists = collect([...Object.values(STEPS).flat(), ...MORLETTA].map(find))
      put(
        'public-later',
        [...collect(PUBLIC_PARTS.map(find))].filter((id) => ofOthers(id) && inLists.has(id)),
      )
      put('map-engine', [...collect(PUBLIC_MAP.map(find))].filter(ofOthers))
      const apart = collect(APART.map(find))
      for (const [step, roots] of Object.entries(STEPS)) {
        if (step === 'cards') for (const id of collect(MAP.map(find))) apart.add(id)
        const [shared, own] = partition([...collect(roots.map(find))], (id) => apart.has(id))
        put(`${step}-basics`, shared)
        put(step, own)
      }
      // Other screens must not load all of the map or of that list for what they share with it.
      const engine = find('map/engine/MapContainer.tsx')
      const others = modules
        .flatMap((id) => this.getModuleInfo(id)?.dynamicallyImportedIds ?? [])
        .filter((id) => !/\/src\/map\/|gallery/i.test(id) && !MORLETTA.some((root) => id.endsWith(root)))
        .map((id) => collect([id]))
        .filter((screen) => !screen.has(engine))
      const isShared = (id: string) => others.some((screen) => screen.has(id))
      const collectOwn = (roots: readonly string[]) =>
        [...collect(roots.map(find))].filter((id) => !isShared(id))
      const [withMap, own] = partition(collectOwn(MORLETTA), (id) => apart.has(id))
      put('morletta-basics', withMap)
      put('morletta', own)
      put('map', collectOwn(MAP))
    },
    outputOptions: (options) => ({
      ...options,
      // The app knows all names from the start. What the bundler calls a file that screens share says little of it.
      chunkFileNames: ({ name, isDynamicEntry }) =>
        isDynamicEntry || [...files.values()].includes(name)
          ? 'assets/[name]-[hash].js'
          : 'assets/shared-[hash].js',
      codeSplitting: {
        // Safe to switch off: a step only imports from earlier ones, so the files can't import each other in a circle.
        includeDependenciesRecursively: false,
        groups: [{ name: (id) => files.get(id) ?? null, debugName: 'screen files' }],
      },
    }),
  }
}
