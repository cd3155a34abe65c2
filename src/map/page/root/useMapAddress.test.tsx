import { act, render } from '@testing-library/react'
import { useState } from 'react'
import { flushSync } from 'react-dom'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it } from 'vitest'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { type Router, useRouter } from '@/core/navigation/useRouter'
import { useMapAddress } from './useMapAddress'

let write: ReturnType<typeof useMapAddress>
let redraw: (count: number) => void
let router: Router

function Page() {
  write = useMapAddress()
  redraw = useState(0)[1]
  return null
}

function Address() {
  router = useRouter()
  return null
}

beforeEach(() => {
  render(
    <MemoryRouter initialEntries={['/map?sort=new']}>
      <RouteMatchedPage paths={['/map']}>
        <Page />
      </RouteMatchedPage>
      <Address />
    </MemoryRouter>,
  )
})

it('an address that is written before the router has updated keeps the earlier changes', () => {
  act(() => {
    write({ mapObjId: 'gym' })
    flushSync(() => redraw(1))
    write({ z: 3 })
  })
  expect(router.location.search).toBe('?sort=new&mapObjId=gym&z=3')
})

it('a map that comes to rest while the next page renders leaves the address of that page alone', () => {
  act(() => {
    router.navigate('/messages')
    write({ z: 3 })
  })
  expect(router.location).toMatchObject({ pathname: '/messages', search: '' })
})

it('a map that comes to rest while a link opens keeps the object that the link names', () => {
  act(() => {
    router.navigate('/map?mapObjId=gym')
    write({ z: 3 })
  })
  expect(router.location.search).toBe('?mapObjId=gym&z=3')
})
