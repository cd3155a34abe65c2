import './core/reporting/logError'
import './core/host/hostBridge'

// The phone runtime reads its platform when its module is evaluated, so nothing that imports it may come
// before the host bridge has decided where the page runs. Hence the second step.
import('./shell/AppBootstrap').then(({ renderApp }) => renderApp(document.getElementById('root')!))
