import { parse } from 'node:path'
import type { Plugin } from 'vite'
import { FIRST_SCREEN, LATER_KIT, SECOND_HALF } from './firstScreen.ts'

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

/** These send the first requests before everything else has loaded, and must not wait for it. */
const REQUESTS = ['shell/early/loadSignedInApp.ts', 'shell/early/loadCommunityMap.ts']

/** What only one game's list needs. It uses some of the map's cards. */
const MORLETTA = [
  'activity/morletta/MorlettaSections.tsx',
  'map/objects/cards/power-spots/MrlPowerspotCard.tsx',
  'map/objects/cards/routes/MrlRouteInfoCard.tsx',
  'map/objects/sharing/ShareMapObjectPaneProvider.tsx',
  'raids/cards/RaidOption.tsx',
]

/** What the app loads in addition inside a game. Only Morletta needs the last two, which are small. */
const IN_GAME = [
  'embed/frame/EmbeddedViewSwitch.tsx',
  'shell/app/MRLEmbedAppShell.tsx',
  'activity/morletta/MRLEmbedActivityCenterQR.tsx',
]

/** The map loads instead of the cards, or after them. */
const MAP = [
  'map/page/root/ActivityCenterMap.tsx',
  'map/filters/MapFilterPillBar.tsx',
  'map/engine/providers/google/openGoogleMap.ts',
  'raids/team-up/map-button/TeamUpIcon.tsx',
]

/** What people without an account load instead of the first screen's second half. */
const PUBLIC_START = 'public-web/PublicSiteRoot.tsx'

/** Loaded later, by those of their pages that have a map. */
const PUBLIC_MAP = [
  'public-web/community-map/CommunityAmbassadorMapQR.tsx',
  'map/engine/providers/google/openGoogleMap.ts',
]

/**
 * Makes the browser compile the whole file while it loads. Otherwise a slow phone compiles each function when it is
 * first called, which delays the first cards by a tenth of a second.
 */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad'

const isOfPublicPages = (id: string) => /\/public-web\/(?!.*gallery)/.test(id)
const isOfOthers = (id: string) => !isOfPublicPages(id)

/**
 * These screens can load at any time. What they share with a step gets its own file, or they would load the whole step.
 */
const APART = [
  'accounts/landing/LandingDialogs.tsx',
  'accounts/reset/ResetAccountDataQR.tsx',
  'accounts/setup/AccountSetupFlowQR.tsx',
  'embed/host-pages/EmbedRouteRoot.tsx',
  'shell/oauth/OAuthRouteRoot.tsx',
]

/**
 * Puts everything that a step adds to the ones before it into one file. By default the bundler creates a file for every
 * set of screens that share something: dozens of tiny ones, which take a phone longer to request than to download.
 */
export function screenFiles(): Plugin {
  /** The name of the file for each module. The bundler places the others. */
  const files = new Map<string, string>()
  const isScreenFile = (name: string) => [...files.values()].includes(name)
  return {
    name: 'screen-files',
    apply: 'build',
    buildEnd(error) {
      if (error) return
      const modules = [...this.getModuleIds()]
      /** The module whose path ends with this. */
      const find = (root: string): string =>
        modules.find((id) => id.endsWith(root)) ??
        this.error(`A list in build/ names ${root}, which the app doesn't load`)
      /** These modules and everything that they import, except what already has a file. */
      const collect = (roots: readonly string[]): Set<string> => {
        const found = new Set<string>()
        const follow = (id: string) => {
          if (files.has(id) || found.has(id)) return
          found.add(id)
          this.getModuleInfo(id)?.importedIds.forEach(follow)
        }
        roots.map(find).forEach(follow)
        return found
      }
      const findLazyImports = (id: string) => this.getModuleInfo(id)?.dynamicallyImportedIds ?? []
      /** Puts those modules into a file, or only the ones that belong there. */
      const put = (file: string, roots: readonly string[], belongs = (_id: string) => true) => {
        for (const id of collect(roots)) if (belongs(id)) files.set(id, file)
      }

      files.clear()
      put(
        'main',
        modules.filter((id) => this.getModuleInfo(id)?.isEntry),
      )

      // Public pages must not load the app because of what they share with it. This finds everything that they import,
      // immediately or later, so a new page needs no line in this file.
      const publicModules = modules.filter(isOfPublicPages)
      const publicRoots = [...publicModules, ...[...collect(publicModules)].flatMap(findLazyImports)]
      const publicCode = collect(publicRoots)
      const publicStart = collect([PUBLIC_START])

      const firstCode = collect(FIRST_SCREEN)
      put('main', REQUESTS, (id) => firstCode.has(id) || publicCode.has(id))
      for (const root of REQUESTS) put(parse(root).name, [root])
      for (const root of FIRST_SCREEN) {
        if (root === SECOND_HALF) {
          put('kit', [root], (id) => publicStart.has(id))
          put(LATER_KIT, [root], (id) => publicCode.has(id))
        }
        put(parse(root).name, [root])
      }

      const listCode = collect([...Object.values(STEPS).flat(), ...MORLETTA])
      put('public-basics', [PUBLIC_START], (id) => isOfOthers(id) && listCode.has(id))
      // The list of activities can do without these.
      put('public-details', [PUBLIC_START], isOfOthers)
      put(parse(PUBLIC_START).name, [PUBLIC_START])
      put('public-later', publicRoots, (id) => isOfOthers(id) && listCode.has(id))
      put('map-engine', PUBLIC_MAP, isOfOthers)

      const apart = collect(APART)
      for (const [step, roots] of Object.entries(STEPS)) {
        if (step === 'cards') for (const id of collect(MAP)) apart.add(id)
        put(`${step}-basics`, roots, (id) => apart.has(id))
        put(step, roots)
      }
      // Other screens must not load all of the map or the list because of what they share with it.
      const others = modules
        .flatMap(findLazyImports)
        .filter(
          (id) =>
            !/\/src\/map\/|gallery/i.test(id) &&
            ![...MORLETTA, ...IN_GAME, ...MAP].some((root) => id.endsWith(root)),
        )
        .map((id) => collect([id]))
      const isOwn = (id: string) => !others.some((screen) => screen.has(id))
      put('morletta-basics', MORLETTA, (id) => isOwn(id) && apart.has(id))
      put('morletta', MORLETTA, isOwn)
      put('in-game', IN_GAME, isOwn)
      // Other screens may load more of these than they need, so that the map doesn't request thirty tiny files.
      put('map-basics', MAP, (id) => !isOwn(id) && !publicCode.has(id))
      put('map', MAP, isOwn)
    },
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        for (const file of Object.values(bundle)) {
          if (file.type !== 'chunk' || !isScreenFile(file.name)) continue
          file.code = `${COMPILE_AHEAD}\n${file.code}`
          const map = bundle[`${file.fileName}.map`]
          // The added line has no source.
          if (map?.type === 'asset') map.source = String(map.source).replace('"mappings":"', '"mappings":";')
        }
      },
    },
    outputOptions: (options) => ({
      ...options,
      // The app contains all of these names from the start. For a file that screens share, the bundler's name says
      // little about it.
      chunkFileNames: ({ name, isDynamicEntry }) =>
        isDynamicEntry || isScreenFile(name) ? 'assets/[name]-[hash].js' : 'assets/shared-[hash].js',
      codeSplitting: {
        // Safe to switch off: a step imports only from earlier ones, so the files can't form an import cycle.
        includeDependenciesRecursively: false,
        groups: [{ name: (id) => files.get(id) ?? null, debugName: 'screen files' }],
      },
    }),
  }
}
