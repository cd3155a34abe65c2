import { expect, it } from 'vitest'
import { maskAddress } from './maskAddress'

it.each([
  ['https://a.example/p?x=1&token=a.b-c&y=2', 'https://a.example/p?x=1&token=***&y=2'],
  ['wss://a.example/ws?pg-token=a%3D%3D', 'wss://a.example/ws?pg-token=***'],
  ['/p?code=a&state=b&t=c#top', '/p?code=***&state=***&t=***#top'],
  ['/p?deviceId=1&email=ada%40a.example&birthday=1990-01-02', '/p?deviceId=1&email=***&birthday=***'],
  ['/map?lat=51.48&lng=-0.03&z=15', '/map?lat=***&lng=***&z=15'],
  ['#/p?token=a', '#/p?token=***'],
  ['/p#state=a&x=1', '/p#state=***&x=1'],
  ['/p?status=1&at=2&postcode=3&code', '/p?status=1&at=2&postcode=3&code'],
  [
    '/login?redirectUrl=https%3A%2F%2Fa.example%2Fp%3Fx%3D1%26code%3Da%252Fb%26y%3D2&isWeb=true',
    '/login?redirectUrl=https%3A%2F%2Fa.example%2Fp%3Fx%3D1%26code%3D***%26y%3D2&isWeb=true',
  ],
  ['No answer from /p?t=a and /q?t=b', 'No answer from /p?t=*** and /q?t=***'],
])('masks %s as %s', (address, masked) => {
  expect(maskAddress(address)).toBe(masked)
})
