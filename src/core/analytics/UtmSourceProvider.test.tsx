import { act, render } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it } from 'vitest'
import { type Router, useRouter } from '../navigation/useRouter'
import { type UtmSource, useUtmSource } from './UtmSourceContext'
import { UtmSourceProvider } from './UtmSourceProvider'

let router: Router
let utmSource: UtmSource

function Page() {
  router = useRouter()
  utmSource = useUtmSource()
  return null
}

beforeEach(() => {
  render(
    <MemoryRouter>
      <UtmSourceProvider>
        <Page />
      </UtmSourceProvider>
    </MemoryRouter>,
  )
})

/** Opens the app through a link and returns the address that is left. */
function follow(link: string): string {
  act(() => router.navigate(link))
  act(() => utmSource.handleUtmParameters(router.location.search))
  return router.location.pathname + router.location.search
}

it('keeps the marketing parameters of a link, and takes them out of the address', () => {
  expect(follow('/map?utm_medium=mail&utm_source=a%26b')).toBe('/map')
  expect(follow('/clubs?utm_source=true&x=1&utm_medium=&entryPoint=poster')).toBe('/clubs?x=1')
  expect(utmSource.getEntryPointParam()).toBe('poster')
  expect(utmSource.getUtmParams()).toEqual({ utmSource: 'true', utmMedium: 'mail' })
  const params = [
    ['utm_source', 'true'],
    ['utm_medium', 'mail'],
  ]
  expect(utmSource.getUtmSearchParams()).toEqual(params)
  expect(utmSource.getAllMarketingSearchParams()).toEqual([...params, ['entryPoint', 'poster']])
})

it('knows no marketing parameters after a link without them', () => {
  expect(follow('/map?x=1')).toBe('/map?x=1')
  expect(utmSource.getUtmParams()).toBeNull()
  expect(utmSource.getUtmSearchParams()).toEqual([])
})
