import { AppInterop } from './core/host/AppInterop'
import { isEmbedded } from './core/host/hostBridge'
import { awaitBackend } from './core/http/awaitBackend'
import { isServerInReach, pingServer } from './core/http/isServerInReach'
import { onNetworkReturn } from './core/http/networkReturns'
import { chooseTextLanguage } from './core/i18n/chooseTextLanguage'
import { fetchTextFile } from './core/i18n/textFiles'
import { loadWithRetry } from './core/loading/loadWithRetry'
import { reloadPage } from './core/loading/reloadPage'
import { logError } from './core/reporting/logError'
import { readWebSession } from './core/session/webSession'
import {
  isCommunityMapAddress,
  isHostPageAddress,
  isOAuthAddress,
  isPublicAddress,
} from './shell/rootAddresses'

/** Shows when the app has not come after some seconds. */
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

// The texts come beside the code, not after it, in the language that the page has begun with.
fetchTextFile(chooseTextLanguage(document.documentElement.lang)).catch(() => {})

// The phone runtime reads its platform when its module is evaluated, so nothing that imports it may come
// before the host bridge has decided where the page runs. Hence the second step.
loadWithRetry(() => import('./shell/AppBootstrap'))
  .then(({ renderApp }) => renderApp(document.getElementById('root')!))
  .catch(async (error) => {
    logError('renderApp', 'start', 'main', error, true)
    // There is nothing left to wait for.
    lateStart.style.animation = 'none'
    onNetworkReturn(async () => {
      if (await pingServer()) reloadPage()
      // A network that has just come back may carry nothing yet.
      else void awaitBackend(pingServer)
    })
    // Missing code has begun to ask for the server already, missing texts have not.
    if (!(await isServerInReach())) void awaitBackend(pingServer)
  })

if (isHostPageAddress()) {
  import('./embed/host-pages/EmbedRouteRoot').catch(() => {})
} else if (isPublicAddress()) {
  import('./shell/early/askForPublicMeetup').then((early) => early.askForPublicMeetup()).catch(() => {})
  import('./public-web/PublicSiteRoot').catch(() => {})
  if (isCommunityMapAddress()) {
    import('./shell/early/loadCommunityMap').then((early) => early.loadCommunityMap()).catch(() => {})
  }
} else if (!isOAuthAddress()) {
  // The second half of the code is on its way while the first is at work, so it is asked for a moment later.
  if (readWebSession('sessionToken')) {
    import('./shell/early/loadSignedInApp').then((early) => early.loadSignedInApp()).catch(() => {})
  } else {
    import('./shell/MainAppRoot').catch(() => {})
  }
}

// The first use of the language's formats takes a slow phone 150 ms. Now it only waits for files.
setTimeout(() => Intl.DateTimeFormat())
