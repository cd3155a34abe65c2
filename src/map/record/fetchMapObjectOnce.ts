import type { Environment } from 'relay-runtime'
import { logFailure } from '@/core/graphql/logFailure'
import { perSession } from '@/core/graphql/perSession'
import { fetchMapObjectsById } from './fetchMapObjectsById'

interface Questions {
  /** What was requested so far, each as the id of an object and an event. */
  asked: Set<string>
  /** The ids of the objects in the next request, by question. */
  waiting: Map<string, string>
}

const getQuestions = perSession((): Questions => ({ asked: new Set(), waiting: new Map() }))

/**
 * Collects objects for this long before a request: eggs hatch at the same time all over a town, and each component
 * notices it on its own.
 */
const GATHERING_MS = 50

function send(environment: Environment, { asked, waiting }: Questions) {
  const sent = new Map(waiting)
  waiting.clear()
  fetchMapObjectsById(environment, [...new Set(sent.values())]).catch((failure) => {
    for (const question of sent.keys()) asked.delete(question)
    logFailure('getMapObjectById_Query', failure)
  })
}

/**
 * Loads a map object again after an event, such as an egg that hatches. Several components may notice the same event:
 * only the first one causes a request, unless that fails. Objects with events at the same time share a request.
 */
export function fetchMapObjectOnce(environment: Environment, mapObjectId: string, event: string): void {
  const questions = getQuestions(environment)
  const question = `${mapObjectId} ${event}`
  if (questions.asked.has(question)) return
  questions.asked.add(question)
  if (!questions.waiting.size) setTimeout(send, GATHERING_MS, environment, questions)
  questions.waiting.set(question, mapObjectId)
}
