import { act, screen, waitFor, within } from '@testing-library/react'
import { expect, it } from 'vitest'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { startBackend } from '../../../../testing/startBackend'
import { MAP_QUERY, openMap, router } from '../root/MapOfChannel.testing'

const getRoutes = () => screen.queryAllByRole('button', { name: /^(\d+ )?routes?$/i, pressed: undefined })
const getRoutesButton = () => screen.getByRole('button', { name: 'Routes', pressed: false })

it('shows routes when somebody wants them, and what is near in a list that the map follows', async () => {
  const backend = startBackend()
  const { user, getMarkers, countQuestions, getAddress } = await openMap({}, backend)
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  const getKinds = () => {
    const { variables } = backend.control.getReceived(MAP_QUERY).at(-1)!
    const { sources } = variables!.realityChannelMapObjectsInLatLngBoundsInput as {
      sources: { dropTypes: string[] }[]
    }
    return sources[0]!.dropTypes
  }
  expect(getKinds()).not.toContain('MRL_ROUTE')
  await user.click(getRoutesButton())
  await waitFor(() => expect(countQuestions()).toBe(2))
  expect(getKinds()).toContain('MRL_ROUTE')

  await user.click(screen.getByRole('button', { name: 'Nearby' }))
  const list = await screen.findByRole('dialog', { name: 'Nearby' })
  await within(list).findAllByText(/^The /)
  await user.click(within(list).getByRole('tab', { name: 'Posts' }))
  await waitFor(() => expect(getKinds()).toEqual(['POST']))
  const [post] = await within(list).findAllByRole('button', { name: 'photo' })
  await user.click(post!)
  expect(getAddress().get('mapObjId')).toMatch(/^post-/)
  await waitFor(() => expect(screen.queryByRole('dialog', { name: 'Nearby' })).toBeNull())
})

it('a link that shows the routes leaves no filter behind that nobody can clear', async () => {
  const { user, getMarkers } = await openMap({})
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  act(() =>
    router.navigate(`${router.location.pathname}${router.location.search}&action=${UrlAction.SHOW_ROUTES}`),
  )
  await waitFor(() => expect(getMarkers()).toEqual([]))
  await waitFor(() => expect(getRoutes().length).toBeGreaterThan(0))
  await user.click(screen.getByRole('button', { name: 'Routes', pressed: true }))
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
})
