import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { AppConfig } from '@/core/config/AppConfig'
import defaultAvatar from './avatar_no_background.svg?no-inline'
import { getLetterColor } from './getLetterColor'
import { UIAvatar, type UIAvatarProps } from './UIAvatar'

const picture = `${AppConfig.get('QUILLMAR_APP_WWW_URL')}/images/ada`

const getFileName = (address: string) => address.split('/').at(-1)

/** What the avatar shows: the file name of its picture, or its text. */
function draw(props: UIAvatarProps) {
  const { container, rerender } = render(<UIAvatar {...props} />)
  const image = () => container.querySelector('img')
  return {
    shown: () => (image() ? getFileName(image()!.src) : container.textContent),
    box: container.firstElementChild as HTMLElement,
    fail: () => fireEvent.error(image()!),
    change: (changed: UIAvatarProps) => rerender(<UIAvatar {...changed} />),
  }
}

const DEFAULT_PICTURE = getFileName(defaultAvatar)

it.each([
  [{ avatarUrl: picture, name: 'Ada', size: 40 }, 'ada?size=80'],
  [{ avatarUrl: picture, size: 40, useOriginalImageSize: true }, 'ada'],
  [{ avatarUrl: '', name: 'zoe' }, 'Z'],
  [{ name: '🦊 Fox' }, '🦊'],
  [{ avatarUrl: null, name: '' }, DEFAULT_PICTURE],
  [{ avatarUrl: picture, name: 'Ada', avatarContent: <b>+1</b> }, '+1'],
])('%j shows as %s', (props, expected) => {
  vi.stubGlobal('devicePixelRatio', 2)
  expect(draw(props).shown()).toBe(expected)
})

it('shows the letter, or else the default picture, once a picture has failed', () => {
  const named = draw({ avatarUrl: picture, name: 'ann', allowRandomBgColor: true })
  named.fail()
  expect(named.shown()).toBe('A')
  expect(named.box.style.backgroundColor).toBe('#3571C5')
  named.change({ avatarUrl: `${picture}/new`, name: 'ann' })
  expect(named.shown()).toBe('A')
  expect(named.box.style.backgroundColor).toBe('')

  const nameless = draw({ avatarUrl: picture })
  nameless.fail()
  nameless.fail()
  expect(nameless.shown()).toBe(DEFAULT_PICTURE)
})

it('shows the picture again once the network is back', () => {
  const avatar = draw({ avatarUrl: picture, name: 'Ada', useOriginalImageSize: true })
  avatar.fail()
  expect(avatar.shown()).toBe('A')
  act(() => void window.dispatchEvent(new Event('online')))
  expect(avatar.shown()).toBe('ada')
})

it('still tries the picture that comes after the default one has failed', () => {
  const avatar = draw({})
  avatar.fail()
  expect(avatar.shown()).toBe(DEFAULT_PICTURE)
  avatar.change({ avatarUrl: picture, useOriginalImageSize: true })
  expect(avatar.shown()).toBe('ada')
})

it('is silent beside a name, and a button with a name if it can be tapped', () => {
  const onClick = vi.fn()
  const { rerender } = render(<UIAvatar name="Ada" />)
  expect(screen.getByText('A').closest('[aria-hidden=true]')).toBeTruthy()
  rerender(<UIAvatar name="Ada" onClick={onClick} />)
  fireEvent.keyDown(screen.getByRole('button', { name: 'Ada' }), { key: 'Enter' })
  expect(onClick).toHaveBeenCalledOnce()
})

it.each([
  ['abc', '#ACB6C5'],
  ['Ann', '#3571C5'],
  ['ANN', '#3571C5'],
])('gives the letter of %s the colour %s', (name, color) => {
  expect(getLetterColor(name).background).toBe(color)
})
