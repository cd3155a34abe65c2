import { journey } from './journey'
import { openInGame } from './simulated'

journey.use({ viewport: { width: 390, height: 780 }, expectedErrors: [/.*/] })
const PAGES: [string, 'MRL' | 'GRIMH' | 'LMR', string, RegExp][] = [
  ['mrl-list', 'MRL', '/activity-center', /My Meetups/],
  ['mrl-map', 'MRL', '/map', /Team Up/],
  ['mrl-meetup', 'MRL', '/experience/meetup/harbour-walk', /Once around/],
  ['grimh-list', 'GRIMH', '/activity-center', /Nearby Groups/],
  ['grimh-meetup', 'GRIMH', '/experience/meetup/harbour-walk', /Once around/],
  ['mrl-group', 'MRL', '/experience/clubs/harbour-hunters', /Harbour/],
]
for (const [name, game, path, text] of PAGES)
  journey(name, async ({ page, signIn }) => {
    await signIn('ada')
    const log: string[] = []
    let start = 0
    const say = (line: string) => log.push(`${String(Date.now() - start).padStart(6)} ${line}`)
    const label = (r: import('@playwright/test').Request) => {
      const body = r.postData() ?? ''
      const op = /"operationName":"(\w+)|query (\w+)|mutation (\w+)/.exec(body)
      return `${new URL(r.url()).pathname.slice(0, 60)} ${op ? op.slice(1).find(Boolean) : ''}`
    }
    page.on('request', (r) => say(`> ${label(r)}`))
    page.on('requestfinished', (r) => say(`< ${label(r)}`))
    for (const round of [1, 2]) {
      log.length = 0
      start = Date.now()
      await openInGame(page, game, {}, path)
      await page.getByText(text).first().waitFor()
      say('CONTENT')
      console.log(`${name} ${round}: ${Date.now() - start} ms`)
      if (round === 2) console.log(log.join('\n'))
    }
  })
