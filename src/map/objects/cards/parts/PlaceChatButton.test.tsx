import { act, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { PoiChatContext } from '@/chat/places/PoiChatContext'
import { createPlaceChat } from '../../../../../backend/chat/places/PlaceChat'
import { joinPlaceChat } from '../../../../../backend/chat/places/placeChats'
import { findObjectsWithin } from '../../../../../backend/map/objects/findObjects'
import { renderWithBackend } from '../../../../../testing/renderWithBackend'
import { startBackend } from '../../../../../testing/startBackend'
import { MapObjectPreviewCardQR } from '../frame/MapObjectPreviewCardQR'

const HOUR_MS = 3_600_000
const ANOTHER_CHAT = createPlaceChat('MRL', 'another-gym', 0)
const RAID = {
  rating: 3,
  bossName: 'Fennoc',
  startTime: new Date(Date.now() - HOUR_MS).toISOString(),
  hatchTime: new Date(Date.now() - HOUR_MS / 2).toISOString(),
  endTime: new Date(Date.now() + HOUR_MS).toISOString(),
}

/** The card of a gym, in a world where places have chats. Ada is in one of them. */
async function openGym({ raid, isInChat = false }: { raid: object | null; isInChat?: boolean }) {
  const backend = startBackend()
  const town = { sw: { lat: 51.45, lng: -0.05 }, ne: { lat: 51.5, lng: 0.05 } }
  const { id } = findObjectsWithin(backend.data.mapObjects, town, ['MRL_GYM'], true)[0]!
  const chat = createPlaceChat('MRL', id, 0)
  backend.control.changeMapObject(id, { mrlGym: { raid, chat, beacons: [] } })
  joinPlaceChat(backend.data, 'ada', isInChat ? chat : ANOTHER_CHAT)

  let finishJoining = (_isAwaited: boolean) => {}
  const joined = new Promise<boolean>((resolve) => {
    finishJoining = resolve
  })
  const poiChat = {
    joinPoiChat: vi.fn(() => joined),
    viewPoiChat: vi.fn(),
    hidePoiChat: vi.fn(),
    leavePoiChat: vi.fn(),
  }
  const { user } = renderWithBackend(
    <PoiChatContext value={poiChat}>
      <MapObjectPreviewCardQR mapObjectId={id} />
    </PoiChatContext>,
    backend,
  )
  const button = await screen.findByRole('button', { name: 'Chat' })
  return { id, user, button, finishJoining, ...poiChat }
}

it('joins the chat of a place once, and then opens it', async () => {
  const { id, user, button, joinPoiChat, viewPoiChat, finishJoining } = await openGym({ raid: RAID })
  await user.click(button)
  await user.click(button)
  expect(joinPoiChat.mock.calls).toEqual([
    [{ gameShortCode: 'MRL', entityType: 'poi', entityId: id, currentEphemeralChatId: ANOTHER_CHAT.id }],
  ])
  expect(viewPoiChat).not.toHaveBeenCalled()
  await act(async () => finishJoining(true))
  expect(viewPoiChat.mock.calls).toEqual([[id]])
})

it('asks first when nothing is going on there, unless the person has joined already', async () => {
  const { user, button, joinPoiChat } = await openGym({ raid: null })
  const question = 'Join another gym with activities!'
  await user.click(button)
  await screen.findByRole('dialog', { name: question })
  await user.click(screen.getByRole('button', { name: 'OK' }))
  expect(joinPoiChat).not.toHaveBeenCalled()

  await user.click(button)
  await user.click(await screen.findByRole('button', { name: 'Join anyway' }))
  await user.click(button)
  expect(joinPoiChat).toHaveBeenCalledTimes(1)
})

it('lets people who are in the chat of a quiet place go there at once', async () => {
  const { user, button, joinPoiChat } = await openGym({ raid: null, isInChat: true })
  await user.click(button)
  expect(joinPoiChat).toHaveBeenCalledTimes(1)
})
