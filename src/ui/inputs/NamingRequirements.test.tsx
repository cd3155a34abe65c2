import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { NamingRequirement } from './NamingRequirement'
import { NamingRequirements } from './NamingRequirements'

const { CHARACTER_LENGTH, SPACES, SPECIAL_CHARACTERS, GUIDELINES } = NamingRequirement
const GUIDELINES_TEXT = 'Abide by Player Guidelines or contact support.'

it.each<[Parameters<typeof NamingRequirements>[0], string[]]>([
  [{}, ['3-15 characters long', GUIDELINES_TEXT]],
  [
    { maxCharacters: 0, minCharacers: 0, additionalNamingRequirements: ['OTHER' as never] },
    ['3-15 characters long', GUIDELINES_TEXT],
  ],
  [
    { maxCharacters: 30, additionalNamingRequirements: [SPECIAL_CHARACTERS, SPACES] },
    ['3-30 characters long', 'No special characters (e.g. !, _, -)', 'No spaces', GUIDELINES_TEXT],
  ],
  [
    { minCharacers: 5, additionalNamingRequirements: [SPACES, CHARACTER_LENGTH] },
    ['5-15 characters long', 'No spaces', GUIDELINES_TEXT],
  ],
  [
    { additionalNamingRequirements: [GUIDELINES, SPACES] },
    ['3-15 characters long', GUIDELINES_TEXT, 'No spaces'],
  ],
])('with %j lists %j', (props, rules) => {
  render(<NamingRequirements {...props} />)
  expect(screen.getAllByRole('listitem').map((item) => item.textContent)).toEqual(rules)
  const links = screen.getAllByRole<HTMLAnchorElement>('link')
  expect(links.map(({ target, pathname }) => [target, pathname])).toEqual([
    ['_blank', expect.stringContaining('guidelines')],
    ['_blank', expect.stringContaining('support')],
  ])
})
