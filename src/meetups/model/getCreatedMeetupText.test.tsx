import { render, screen } from '@testing-library/react'
import { Trans } from 'react-i18next'
import { expect, it } from 'vitest'
import { getCreatedMeetupText } from './getCreatedMeetupText'

it.each(['Ada Fernsby', 'Tom <3 & "Ann"', '</DISPLAYNAME>', ''])('writes the name "%s" as it is', (name) => {
  render(
    <main>
      <Trans {...getCreatedMeetupText(name)} components={{ DISPLAYNAME: <b /> }} />
    </main>,
  )
  expect(screen.getByRole('main').textContent).toBe(`${name} created a meetup.`)
})
