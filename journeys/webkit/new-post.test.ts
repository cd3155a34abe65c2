import { expect } from '@playwright/test'
import { encodeActionData } from '../../src/core/navigation/url-actions/actionData'
import { webkit } from './webkit'

webkit('somebody writes about a photo and puts it on the map', async ({ phone, openApp }) => {
  const data = encodeActionData({ photoId: 'boat', game: 'MRL' })
  await openApp(`/map?lat=51.4769&lng=0.001&action=showCreatePost&actionData=${data}`)
  await phone.tap('Add description')
  await phone.type('Up before the gulls')
  const isReady = () => phone.evaluate(() => document.querySelector('img[alt="Photo"]') !== null)
  await expect.poll(isReady).toBe(true)
  await phone.tap('Submit')
  await phone.expectVisible('Selected')
  await phone.expectVisible('Up before the gulls')
})
