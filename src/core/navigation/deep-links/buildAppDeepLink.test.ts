import { expect, it } from 'vitest'
import { buildAppOpenDeepLink } from './buildAppOpenDeepLink'
import { buildClubChannelDeepLink } from './buildClubChannelDeepLink'
import { buildClubEventDeepLink } from './buildClubEventDeepLink'
import { buildClubInviteDeepLink } from './buildClubInviteDeepLink'

const readLink = (link: string) => {
  const [address, query = ''] = link.split('?')
  expect(address).toBe(`${window.location.origin}/link/test`)
  return query.replace(/deep_link_sub1=([^&]*)/, (_, words) => `(${atob(words)})`)
}

it.each([
  [buildAppOpenDeepLink(), ''],
  [buildClubInviteDeepLink('5'), '&(r=clubs&c=5&i=true)'],
  [buildClubChannelDeepLink('5', '9'), '&(r=clubs&c=5&ch=9)'],
  [buildClubEventDeepLink('5'), '&(r=feed&c=5)'],
  [buildClubEventDeepLink('5', '7&i=1'), '&(r=feed&c=5&eid=7%26i%3D1)'],
  [
    buildAppOpenDeepLink({ title: 'Raid & cake', image: 'https://a.example/b.png' }),
    '&af_og_title=Raid%20%26%20cake&af_og_description=%20&af_og_image=https%3A%2F%2Fa.example%2Fb.png',
  ],
])('tells the app where to go: %s', (link, words) =>
  expect(readLink(link)).toBe(`af_dp=quillmar://&af_force_deeplink=true${words}`),
)
