import { expect, it } from 'vitest'
import { LINK_REGEX, URL_REGEX } from './webAddress'

it.each([
  ['quillmar.example/meetup/7?x=1', true],
  ['https://park.example:8080', true],
  ['ftp://münchen.example', true],
  ['8.8.8.8', true],
  ['223.1.1.254/path', true],
  ['10.1.2.3', false],
  ['172.20.0.1', false],
  ['172.32.0.1', true],
  ['192.168.0.1', false],
  ['224.1.1.1', false],
  ['8.8.8.255', false],
  ['localhost', false],
  ['-a.example', false],
  ['Park.example', false],
  ['see park.example', false],
  ['park.example/a b', false],
  ['park.example:1', false],
])('tells whether %s is a web address', (text, isAddress) => {
  expect(URL_REGEX.test(text)).toBe(isAddress)
})

it.each(['a', 'a-', 'a.', 'aa.', '1.'])('answers in linear time for 50,000 letters of "%s"', (piece) => {
  const text = `${piece.repeat(50_000 / piece.length)}!`
  const start = performance.now()
  expect(URL_REGEX.test(text)).toBe(false)
  expect(performance.now() - start).toBeLessThan(1000)
})

it('finds the links in a text', () => {
  expect('Go to https://a.org/x?y=1, or http://www.b.net (now)'.match(LINK_REGEX)).toEqual([
    'https://a.org/x?y=1',
    'http://www.b.net',
  ])
})
