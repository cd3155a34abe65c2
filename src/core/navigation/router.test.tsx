import { act, render, screen } from '@testing-library/react'
import { MemoryRouter, Route, Routes } from 'react-router'
import { expect, it, vi } from 'vitest'
import { RootRoutes } from './RootRoutes'
import { type Navigate, useNavigate } from './useNavigate'
import { useRouter } from './useRouter'

function Menu({ onRender }: { onRender: (navigate: Navigate) => void }) {
  onRender(useNavigate())
  return null
}

function Address() {
  const { location, params } = useRouter()
  return `At ${location.pathname}${location.search} ${params.clubId ?? location.state ?? ''}`
}

it('goes to pages and back without re-rendering components that only navigate', () => {
  const onRender = vi.fn()
  render(
    <MemoryRouter initialEntries={['/clubs']}>
      <Menu onRender={onRender} />
      <Address />
    </MemoryRouter>,
  )
  const navigate: Navigate = onRender.mock.lastCall![0]
  const steps: [() => void, string][] = [
    [() => navigate('/map?lat=1'), 'At /map?lat=1'],
    [() => navigate({ search: '?lat=2&x=2' }, { replace: true }), 'At /map?lat=2&x=2'],
    [
      () => navigate('/activity-center/7/map', { replace: true, keepSearch: true }),
      'At /activity-center/7/map?lat=2&x=2',
    ],
    // The place on the map may be the person's home.
    [() => navigate('/clubs/7', { keepSearch: true, state: 'first' }), 'At /clubs/7?x=2 first'],
    // The second of two hasty taps adds no history entry.
    [() => navigate('/clubs/7', { keepSearch: true }), 'At /clubs/7?x=2 first'],
    [() => navigate('/clubs?x=3&a=b%26c', { keepSearch: true }), 'At /clubs?x=3&a=b%26c'],
    [() => navigate('/experience/clubs/7', { keepSearch: true }), 'At /experience/clubs/7'],
    [() => navigate('/messages/channel/7?messageId=1'), 'At /messages/channel/7?messageId=1'],
    [() => navigate('/messages/channel/7?messageId=2'), 'At /messages/channel/7?messageId=2'],
    [() => navigate('/messages/channel/8', { keepSearch: true }), 'At /messages/channel/8'],
    [() => navigate(-6), 'At /clubs'],
  ]
  for (const [go, address] of steps) {
    act(go)
    expect(screen.getByText(address)).toBeTruthy()
  }
  expect(onRender).toHaveBeenCalledOnce()
})

it('matches a route table against the whole path, wherever the table stands', () => {
  const table = (
    <RootRoutes>
      <Route path="/clubs/:clubId" element={<Address />} />
    </RootRoutes>
  )
  render(
    <MemoryRouter initialEntries={['/clubs/7']}>
      <Routes>
        <Route path="/clubs/*" element={table} />
      </Routes>
    </MemoryRouter>,
  )
  expect(screen.getByText('At /clubs/7 7')).toBeTruthy()
})
