import type { Environment } from 'relay-runtime'
import { logFailure } from '@/core/graphql/logFailure'
import { fetchMapObjectsById } from './fetchMapObjectsById'

interface Questions {
  /** Each names an object and an event. */
  asked: Set<string>
  /** The objects of the next request, by their questions. */
  waiting: Map<string, string>
}

const questionsOf = new WeakMap<Environment, Questions>()

/** Eggs hatch at the same hour all over a town, and those who show them notice it one by one. */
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
 * Brings a map object up to date because of something that happens to it. All who show it may notice that, at any time:
 * only the first of them asks the backend, the next one only if that has failed. One request is for all objects to which
 * something happens at the same time.
 */
export function fetchMapObjectOnce(environment: Environment, mapObjectId: string, event: string): void {
  const questions = questionsOf.get(environment) ?? { asked: new Set(), waiting: new Map() }
  questionsOf.set(environment, questions)
  const question = `${mapObjectId} ${event}`
  if (questions.asked.has(question)) return
  questions.asked.add(question)
  if (!questions.waiting.size) setTimeout(send, GATHERING_MS, environment, questions)
  questions.waiting.set(question, mapObjectId)
}
