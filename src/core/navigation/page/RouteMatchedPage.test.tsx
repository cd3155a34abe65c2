import { act, render, screen } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { KeyboardProvider } from '../../device/KeyboardProvider'
import { ClubRoutes } from '../routes/routePatterns'
import { type Navigate, useNavigate } from '../useNavigate'
import { useRouter } from '../useRouter'
import { type QuillmarPage, useQuillmarPage } from './QuillmarPageContext'
import { RouteMatchedPage } from './RouteMatchedPage'

let page: QuillmarPage
let navigate: Navigate

function Search() {
  page = useQuillmarPage()
  return <input />
}

const Outside = () => {
  page = useQuillmarPage()
  navigate = useNavigate()
  return null
}

function Feed({ onRender }: { onRender: (path: string, clubId?: string) => void }) {
  const { location, params } = useRouter()
  onRender(location.pathname, params.clubId)
  return null
}

const go = (path: string) => act(() => navigate(path))

it('shows a page at its own paths only, keeps it mounted, and hides its keyboard along with it', () => {
  render(
    <KeyboardProvider>
      <MemoryRouter initialEntries={['/clubs']}>
        <Outside />
        <RouteMatchedPage paths={Object.values(ClubRoutes)}>
          <Search />
        </RouteMatchedPage>
      </MemoryRouter>
    </KeyboardProvider>,
  )
  const element = page.getPageEl()
  const input = screen.getByRole('textbox')
  expect(element?.contains(input)).toBe(true)

  for (const path of ['/clubs/5', '/clubs/5/feed/x', '/messages']) {
    go(path)
    expect([page.isInteractive, element?.hidden], path).toEqual([false, true])
  }
  for (const path of ['/CLUBS', '/clubs/5/feed', '/clubs/5/9/']) {
    go(path)
    expect([page.isInteractive, element?.hidden], path).toEqual([true, false])
  }
  expect(page.getPageEl()).toBe(element)

  input.focus()
  go('/messages')
  expect(document.activeElement, 'without a keyboard, the focus is left alone').toBe(input)
  go('/clubs')
  act(() => window.dispatchEvent(new Event('keyboardWillShow')))
  go('/messages')
  expect(document.activeElement).toBe(document.body)
})

it('lets a hidden page keep its own address, without re-rendering it when the app goes elsewhere', () => {
  const onRender = vi.fn()
  render(
    <MemoryRouter initialEntries={['/clubs/5/feed']}>
      <Outside />
      <RouteMatchedPage paths={Object.values(ClubRoutes)}>
        <Feed onRender={onRender} />
      </RouteMatchedPage>
    </MemoryRouter>,
  )
  for (const path of ['/messages', '/messages/requests', '/map?lat=1']) go(path)
  expect(onRender.mock.calls).toEqual([['/clubs/5/feed', '5']])
  go('/clubs/7/feed')
  expect(onRender).toHaveBeenLastCalledWith('/clubs/7/feed', '7')
})

it('has a page inside another one in front only while both are', () => {
  const isInFront = () => page.isInteractive
  render(
    <MemoryRouter initialEntries={['/clubs/5/feed']}>
      <Outside />
      <RouteMatchedPage paths={Object.values(ClubRoutes)}>
        <RouteMatchedPage paths={[ClubRoutes.clubFeed]}>
          <Search />
        </RouteMatchedPage>
      </RouteMatchedPage>
    </MemoryRouter>,
  )
  expect(isInFront()).toBe(true)
  for (const path of ['/messages', '/clubs']) {
    go(path)
    expect(isInFront(), path).toBe(false)
  }
  go('/clubs/7/feed')
  expect(isInFront()).toBe(true)
})

it('has nothing in front outside of any page', () => {
  render(<Outside />, { wrapper: MemoryRouter })
  expect([page.isInteractive, page.getPageEl()]).toEqual([false, null])
})
