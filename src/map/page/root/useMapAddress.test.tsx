import { act, render } from '@testing-library/react'
import { useState } from 'react'
import { flushSync } from 'react-dom'
import { MemoryRouter } from 'react-router'
import { expect, it } from 'vitest'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { useRouter } from '@/core/navigation/useRouter'
import { useMapAddress } from './useMapAddress'

let write: ReturnType<typeof useMapAddress>
let redraw: (count: number) => void
let search: string

function Page() {
  write = useMapAddress()
  redraw = useState(0)[1]
  search = useRouter().location.search
  return null
}

it('an address that is written before the router has updated keeps the earlier changes', () => {
  render(
    <MemoryRouter initialEntries={['/map?sort=new']}>
      <RouteMatchedPage paths={['/map']}>
        <Page />
      </RouteMatchedPage>
    </MemoryRouter>,
  )
  act(() => {
    write({ mapObjId: 'gym' })
    flushSync(() => redraw(1))
    write({ z: 3 })
  })
  expect(search).toBe('?sort=new&mapObjId=gym&z=3')
})
