import { HttpRefusal } from '../../graphql/HttpRefusal'
import type { Route } from '../../subject'

const LOWEST_AGE = 13

/** Says whether somebody who was born on that day may sign up. Their birthday itself counts. */
export const ageGate: Route = async (request) => {
  const body = await request.json().catch(() => null)
  const { year, month, day } = body?.date_of_birth ?? {}
  const birthday = new Date(year, month - 1, day)
  // The 31st of June would pass for the 1st of July.
  if (birthday.getMonth() !== month - 1) throw new HttpRefusal(400, 'There is no such day')
  birthday.setFullYear(year + LOWEST_AGE)
  return Response.json({ status: 'SUCCESS', ageLevel: birthday > new Date() ? 'MINOR' : 'ADULT' })
}
