import { HttpRefusal } from '../../graphql/HttpRefusal'
import type { Route } from '../../subject'

const LOWEST_AGE = 13

/** Answers whether somebody born on this day is old enough to sign up. On the birthday itself, they are. */
export const ageGate: Route = async (request) => {
  const body = await request.json().catch(() => null)
  const { year, month, day } = body?.date_of_birth ?? {}
  const birthday = new Date(year, month - 1, day)
  // Otherwise, the 31st of June would pass for the 1st of July.
  if (birthday.getMonth() !== month - 1) throw new HttpRefusal(400, 'There is no such day')
  birthday.setFullYear(year + LOWEST_AGE)
  return Response.json({ status: 'SUCCESS', ageLevel: birthday > new Date() ? 'MINOR' : 'ADULT' })
}
