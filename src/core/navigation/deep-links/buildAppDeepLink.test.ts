import { expect, it } from 'vitest'
import { buildAppDeepLink } from './buildAppDeepLink'

it.each<[Parameters<typeof buildAppDeepLink>, string]>([
  [[], ''],
  [['r=clubs&c=7'], '&deep_link_sub1=cj1jbHVicyZjPTc='],
  [
    ['', { title: 'Raid & cake', image: 'https://a.example/b.png' }],
    '&af_og_title=Raid%20%26%20cake&af_og_description=%20&af_og_image=https%3A%2F%2Fa.example%2Fb.png',
  ],
])('leads to the app with %j', (given, query) => {
  expect(buildAppDeepLink(...given)).toBe(
    `${window.location.origin}/link/test?af_dp=quillmar://&af_force_deeplink=true${query}`,
  )
})
