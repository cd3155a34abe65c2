import { render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { type ComponentProps, useState } from 'react'
import { beforeAll, expect, it, vi } from 'vitest'
import { applyDateLocale } from '@/core/i18n/applyDateLocale'
import { UIDatePicker } from './UIDatePicker'

beforeAll(() => import('./DatePickerSheet'))

const updateDate = vi.fn()

function Birthday({ isoDate, ...props }: Partial<ComponentProps<typeof UIDatePicker>>) {
  const [day, setDay] = useState(isoDate)
  updateDate.mockImplementation(setDay)
  return (
    <UIDatePicker
      label="Birthday"
      format="numericDate"
      preferWheel
      isoDate={day}
      updateDate={updateDate}
      {...props}
    />
  )
}

const field = () => screen.getByRole('button', { name: /^Birthday/ })

it.each([
  [{}, 'Enter Date', 'Birthday, Enter Date'],
  [{ placeholder: '' }, '', 'Birthday'],
  [{ isoDate: '2020-05-05' }, '05/05/2020', 'Birthday, 05/05/2020'],
])('with %j, shows "%s" and is labelled "%s"', (props, text, name) => {
  render(<Birthday {...props} />)
  expect([field().textContent, field().getAttribute('aria-label')]).toEqual([text, name])
})

it('takes the day that the wheel shows, even if that is not the one it was given', async () => {
  render(<Birthday isoDate="2020-05-05T10:30:00" max="2019-12-31" />)
  await userEvent.click(field())
  await userEvent.click(await screen.findByText('Cancel'))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(updateDate).not.toHaveBeenCalled()

  await userEvent.click(field())
  await userEvent.click(await screen.findByText('Done'))
  await waitFor(() => expect(field().textContent).toBe('12/31/2019'))
  expect(updateDate).toHaveBeenCalledExactlyOnceWith('2019-12-31T00:00:00')
})

it.each([
  ['de', 'Birthday, 18:37', 'de-u-ca-gregory', 'h23'],
  ['en', 'Birthday, 6:37 PM', 'en-u-ca-gregory', 'h12'],
])('the wheel shows hours like the field in "%s"', async (language, name, locale, hourCycle) => {
  await applyDateLocale(language)
  render(<Birthday presentation="time" format="time" isoDate="2020-05-05T18:37:00" />)
  await userEvent.click(screen.getByRole('button', { name }))
  await screen.findByText('Done')
  expect(document.querySelector('ion-datetime')).toMatchObject({ locale, hourCycle })
})

it.each([
  [{}, '6:45 PM'],
  [{ isoDate: '', suggestedDate: '2020-05-05T17:37:00' }, '5:45 PM'],
  [{ minuteValues: '0,5,10' }, '7:00 PM'],
  [{ min: '2020-05-05T18:50:00' }, '7:00 PM'],
  [{ max: '2020-05-05T18:40:00' }, '6:30 PM'],
  [{ min: '2020-05-07T12:00:00' }, '6:45 PM'],
  [{ max: '2020-05-04T12:00:00' }, '12:00 PM'],
])(
  'takes a time that the wheel offers: with quarter hours and %j, 6:37 PM becomes %s',
  async (props, time) => {
    const quarters = [0, 15, 30, 45]
    render(
      <Birthday
        presentation="time"
        format="time"
        isoDate="2020-05-05T18:37:00"
        minuteValues={quarters}
        {...props}
      />,
    )
    await userEvent.click(field())
    await userEvent.click(await screen.findByText('Done'))
    await waitFor(() => expect(field().textContent).toBe(time))
  },
)
