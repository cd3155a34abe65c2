import { screen, within } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { Backend } from '../../../../backend/createBackend'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { OpenChat } from '../OpenChat.testing'

const NAMES = ['+1', 'wave', 'heart', 'tada', 'eyes', 'fire', 'rocket', 'joy', 'cry', '100', 'clap', 'pray']

function writeMessage({ control, data }: Backend) {
  control.say('cleo', 'lake-crew', 'Hello')
  return data.messages.get('lake-crew')[0]!
}

it('hides all but ten emoji behind a button, and marks that if one’s own is among them', async () => {
  const backend = startBackend()
  const { reactions } = writeMessage(backend)
  for (const name of NAMES) reactions.set(name, [name === 'pray' ? 'ada' : 'bruno'])
  const { user } = renderWithBackend(<OpenChat />, backend)
  const getPills = () => document.querySelectorAll('[data-reaction-id]')
  const more = await screen.findByRole('button', { name: 'Show more' })
  expect(getPills()).toHaveLength(10)
  expect(more.className).toContain('pressed')
  await user.click(more)
  expect(getPills()).toHaveLength(12)
  await user.click(screen.getByRole('button', { name: 'Show less' }))
  expect(getPills()).toHaveLength(10)
})

it('lists who has reacted, and hides people whom somebody has blocked', async () => {
  const backend = startBackend()
  backend.control.changePerson('ada', { blockedIds: ['bruno'] })
  const { reactions } = writeMessage(backend)
  reactions.set('wave', ['bruno', 'cleo', 'greta'])
  const { user } = renderWithBackend(<OpenChat />, backend)
  await user.click(await screen.findByRole('button', { name: 'Who has reacted' }))
  const list = within(await screen.findByRole('list'))
  const getRows = () => list.getAllByRole('listitem').map(({ textContent }) => textContent)
  expect(getRows().at(-1)).toBe('This user is hiddenView user')
  await user.click(list.getByRole('button', { name: 'View user' }))
  expect(getRows().at(-1)).toContain('Bruno')
})

it('does nothing when somebody who can only read taps a reaction, and lists who has reacted when they hold it', async () => {
  const backend = startBackend()
  writeMessage(backend).reactions.set('wave', ['cleo'])
  const { user } = renderWithBackend(<OpenChat isVisitor />, backend)
  const pill = await screen.findByRole('button', { name: '👋 1' })
  await user.click(pill)
  expect(screen.queryByRole('dialog')).toBeNull()
  await user.pointer({ keys: '[MouseLeft>]', target: pill })
  await screen.findByRole('listitem')
})
