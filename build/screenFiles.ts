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

/** They send the first requests before everything else has come, and must not wait for it. */
const REQUESTS = [
  'shell/early/loadSignedInApp.ts',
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
]

/** What games load beside the app. Morletta alone needs the last two, which are small. */
const IN_GAME = [
  'embed/frame/EmbeddedViewSwitch.tsx',
  'shell/app/MRLEmbedAppShell.tsx',
  'activity/morletta/MRLEmbedActivityCenterQR.tsx',
]

/** The map comes in place of the cards, or after them. */
const MAP = [
  'map/page/root/ActivityCenterMap.tsx',
  'map/filters/MapFilterPillBar.tsx',
  'map/engine/providers/google/openGoogleMap.ts',
  'raids/team-up/map-button/TeamUpIcon.tsx',
]

/** What people without an account load in place of the first screen's second half. */
const PUBLIC_START = 'public-web/PublicSiteRoot.tsx'

/** Their pages load a map later. */
const PUBLIC_MAP = [
  'public-web/community-map/CommunityAmbassadorMapQR.tsx',
  'map/engine/providers/google/openGoogleMap.ts',
]

/**
 * Has the browser compile all of a file while it loads. Otherwise a slow phone compiles each function when it is first
 * called, which takes it a tenth of a second until the first cards.
 */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad'

const isOfPublicPages = (id: string) => /\/public-web\/(?!.*gallery)/.test(id)
const isOfOthers = (id: string) => !isOfPublicPages(id)

/**
 * These screens can load at any time. What they share with a step gets a file of its own, or they would load the whole
 * step.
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
  /** The name of the file for each module. The bundler decides about the others. */
  const files = new Map<string, string>()
  const isScreenFile = (name: string) => [...files.values()].includes(name)
  return {
    name: 'screen-files',
    apply: 'build',
    buildEnd(error) {
      if (error) return
      const modules = [...this.getModuleIds()]
      /** The module whose path ends like this. */
      const find = (root: string): string =>
        modules.find((id) => id.endsWith(root)) ??
        this.error(`A list in build/ names ${root}, which the app doesn't load`)
      /** The roots and everything that they import, without modules that already have a file. */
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
      /** Puts the same modules into a file, or those of them that belong there. */
      const put = (file: string, roots: readonly string[], belongs = (_id: string) => true) => {
        for (const id of collect(roots)) if (belongs(id)) files.set(id, file)
      }

      files.clear()
      put(
        'main',
        modules.filter((id) => this.getModuleInfo(id)?.isEntry),
      )

      // Public pages must not load the app for what they share with it. What they import, at once or later, is found here,
      // so a new page needs no line in this file.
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
      // Other screens must not load all of the map or of that list for what they share with it.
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
      // Other screens of the app may load more of these than they need, so that the map doesn't ask for thirty tiny files.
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
          // The new line has no source.
          if (map?.type === 'asset') map.source = String(map.source).replace('"mappings":"', '"mappings":";')
        }
      },
    },
    outputOptions: (options) => ({
      ...options,
      // The app knows all names from the start. What the bundler calls a file that screens share says little of it.
      chunkFileNames: ({ name, isDynamicEntry }) =>
        isDynamicEntry || isScreenFile(name) ? 'assets/[name]-[hash].js' : 'assets/shared-[hash].js',
      codeSplitting: {
        // Safe to switch off: a step only imports from earlier ones, so the files can't import each other in a circle.
        includeDependenciesRecursively: false,
        groups: [{ name: (id) => files.get(id) ?? null, debugName: 'screen files' }],
      },
    }),
  }
}
