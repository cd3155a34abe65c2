import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { Trans } from './Trans'

it('shows the tagged part of a text as a link', () => {
  // biome-ignore lint/a11y/useAnchorContent: its content is the tagged text
  render(<Trans i18nKey="ERROR_EDIT_INAPPROPRIATE_NAME" components={{ LINK: <a href="/guidelines" /> }} />)
  expect(screen.getByRole('link').textContent).toBe('Player Guidelines')
})

it('draws a tag within another, and one without any text', () => {
  const { container } = render(
    <>
      <Trans i18nKey="READY_FOR_THE_MEETUP_GO_TO_WEB_STORE" components={{ LINK: <u />, BOLD: <b /> }} />{' '}
      <Trans i18nKey="SENT_A_PHOTO" components={{ SENDER: <i>Ada</i> }} />
    </>,
  )
  expect(container.innerHTML).toBe(
    'Ready for the meetup? Stock up at the <u><b>Morletta web store</b></u>. <i>Ada</i> sent a photo',
  )
})

it('keeps the direction of a sentence, whatever a name contains', () => {
  const values = { displayName: 'Ada\u202e' }
  const { container } = render(
    <Trans i18nKey="CREATED_A_MEETUP" values={values} components={{ DISPLAYNAME: <b /> }} />,
  )
  expect(container.textContent).toBe('Ada created a meetup.')
})

it.each(['Ada Fernsby', 'Tom <3 & "Ann"', '&lt;b>', '</DISPLAYNAME>', ''])(
  'writes the name "%s" as it is',
  (displayName) => {
    render(
      <main>
        <Trans i18nKey="CREATED_A_MEETUP" values={{ displayName }} components={{ DISPLAYNAME: <b /> }} />
      </main>,
    )
    expect(screen.getByRole('main').textContent).toBe(`${displayName} created a meetup.`)
  },
)
