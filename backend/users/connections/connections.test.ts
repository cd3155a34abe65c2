// @vitest-environment node
import { afterEach, expect, it, vi } from 'vitest'
import { createBackend } from '../../createBackend'
import { sendOperation } from '../../graphql/sendOperation'

const IDENTITY =
  'query Identity($code: String!) { getDiscordIdentity(input: { code: $code }) { discordUser { discordId } } }'
const LINK = 'mutation Link($id: String!) { linkDiscordAccount(input: { discordId: $id }) { success } }'

afterEach(() => void vi.useRealTimers())

/** Chooses the free account on Discord's page. */
async function authorize(backend = createBackend()) {
  const choice = { method: 'POST', body: new URLSearchParams({ account: 'lantern.fox' }) }
  const response = await backend.fetch(new Request('http://localhost/discord/authorize', choice))
  const [path, code] = response!.headers.get('Location')!.split('?code=')
  expect(path).toBe('/oauth/discord')
  return { backend, exchange: (as: string) => sendOperation(backend, IDENTITY, { code }, { as }) }
}

it('lets only the person who has brought a code link its account', async () => {
  const { backend, exchange } = await authorize()
  const link = async (as: string) => (await sendOperation(backend, LINK, { id: '4003' }, { as })).errors
  expect(await link('cleo')).toHaveLength(1)
  expect((await exchange('cleo')).data.getDiscordIdentity.discordUser.discordId).toBe('4003')
  expect(await link('greta')).toHaveLength(1)
  expect(await link('cleo')).toBeUndefined()
  expect(await link('cleo')).toMatchObject([{ extensions: { code: 1501 } }])
})

it('accepts a code only once, and for five minutes', async () => {
  const { exchange } = await authorize()
  expect((await exchange('cleo')).errors).toBeUndefined()
  expect((await exchange('cleo')).errors).toHaveLength(1)

  const late = await authorize()
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 5 * 60_000 + 1 })
  expect((await late.exchange('cleo')).errors).toHaveLength(1)
})
