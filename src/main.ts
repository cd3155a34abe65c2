import { AppInterop } from './core/host/AppInterop'
import { isEmbedded } from './core/host/hostBridge'
import { awaitBackend } from './core/http/awaitBackend'
import { isServerInReach, pingServer } from './core/http/isServerInReach'
import { onNetworkRecovery } from './core/http/networkRecoveries'
import { chooseTextLanguage } from './core/i18n/chooseTextLanguage'
import { fetchTextFile } from './core/i18n/textFiles'
import { loadWithRetry } from './core/loading/loadWithRetry'
import { reloadPage } from './core/loading/reloadPage'
import { logError } from './core/reporting/logError'
import { readWebSession } from './core/session/webSession'
import { askForPublicMeetup } from './shell/early/askForPublicMeetup'
import {
  isCommunityMapAddress,
  isHostPageAddress,
  isOAuthAddress,
  isPublicAddress,
} from './shell/rootAddresses'

/** Appears when the app has not started after some seconds. */
const lateStart = document.getElementById('late-start')!
const [tryAgain, leave] = lateStart.querySelectorAll('a')
tryAgain!.onclick = (event) => {
  event.preventDefault()
  reloadPage()
}
leave!.hidden = !isEmbedded
leave!.onclick = (event) => {
  event.preventDefault()
  AppInterop.logout()
}

// Loads the texts in parallel with the code, in the language that the page has started with.
fetchTextFile(chooseTextLanguage(document.documentElement.lang)).catch(() => {})

// Capacitor reads the platform when its module is evaluated, so nothing that imports it may load before the host bridge
// has found out where the page runs. That is why the app is imported in a second step.
loadWithRetry(() => import('./shell/AppBootstrap'))
  .then(({ renderApp }) => renderApp(document.getElementById('root')!))
  .catch(async (error) => {
    logError('renderApp', 'start', 'main', error, true)
    // Shows the message at once, since there is nothing left to wait for.
    lateStart.style.animation = 'none'
    onNetworkRecovery(async () => {
      if (await pingServer()) reloadPage()
      // A network that has just come back may not work yet.
      else void awaitBackend(pingServer)
    })
    // If code is missing, the app is already polling the server. If texts are missing, it isn't yet.
    if (!(await isServerInReach())) void awaitBackend(pingServer)
  })

if (isHostPageAddress()) {
  import('./embed/host-pages/EmbedRouteRoot').catch(() => {})
} else if (isPublicAddress()) {
  askForPublicMeetup().catch(() => {})
  import('./public-web/PublicSiteRoot').catch(() => {})
  if (isCommunityMapAddress()) {
    import('./shell/early/loadCommunityMap').then((early) => early.loadCommunityMap()).catch(() => {})
  }
} else if (!isOAuthAddress()) {
  // The rest of the code is requested a moment later, so that it loads while this part runs.
  if (readWebSession('sessionToken')) {
    import('./shell/early/loadSignedInApp').then((early) => early.loadSignedInApp()).catch(() => {})
  } else {
    import('./shell/MainAppRoot').catch(() => {})
  }
}

// The first use of the language's formats takes a slow phone 150 ms. Do it now, while it is only waiting for files.
setTimeout(() => Intl.DateTimeFormat())
