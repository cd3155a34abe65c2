import { expect, it } from 'vitest'
import english from '../../../public/translations/generated/en/translation.json'
import {
  CONTENT_REPORT_REASONS,
  EVENT_REPORT_REASONS,
  REPORT_REASONS,
  ROUTE_REPORT_REASONS,
} from './reportReasons'

it.each([
  ['anything', REPORT_REASONS, 17],
  ['what people write', CONTENT_REPORT_REASONS, 11],
  ['meetups', EVENT_REPORT_REASONS, 11],
  ['routes', ROUTE_REPORT_REASONS, 22],
])('has reasons for %s, each with a code and texts of its own', (_, reasons, count) => {
  expect(new Set(reasons.map(({ value }) => value)).size).toBe(count)
  const keys = reasons.flatMap(({ name, description, longDescription }) => [
    name,
    description,
    longDescription,
  ])
  expect(keys.filter((key) => key && !(key in english))).toEqual([])
})

it('knows all codes of a reason for routes', () => {
  const getCodes = (name: string) => ROUTE_REPORT_REASONS.find((reason) => reason.name === name)?.values
  expect(getCodes('REPORT_REASON_NAME_OTHER_ROUTE')).toEqual([302, 200, 317, 314, 313, 312])
  expect(getCodes('REPORT_REASON_NAME_VIOLENT_CONTENT_OR_THREATS')).toEqual([100, 103, 108])
})
