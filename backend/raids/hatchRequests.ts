import { requireUser } from '../accounts/requireUser'
import { postMessage } from '../chat/messages/postMessage'
import { writeMessage } from '../chat/messages/StoredMessage'
import { Refusal } from '../graphql/Refusal'
import type { Context, Subject } from '../subject'
import { createHatchRequests, type HatchRequest, writeAnswer } from './HatchRequest'

/**
 * Only the person who was asked can answer, once and in time. The same answer may come twice, since its response can
 * get lost.
 */
export function answerHatchRequest(context: Context, id: string, status: 'ACCEPTED' | 'REJECTED') {
  const me = requireUser(context)
  const request = context.data.hatchRequests.find((request) => request.id === id)
  if (request?.recipientId !== me.id) throw new Refusal('Nobody has asked you for this')
  if (request.status !== status) {
    if (request.status !== 'PENDING') throw new Refusal('This request has been answered')
    if (request.expiresAt * 1000 < Date.now()) throw new Refusal('This request has expired')
    request.status = status
    const { senderId, ...answer } = writeAnswer(request)
    postMessage(context, request.channelId, senderId, writeMessage('', answer))
  }
  return { obrinthHatchRequest: request }
}

export const hatchRequests: Subject<HatchRequest[]> = {
  createData: createHatchRequests,
  fields: {
    Query: {
      obrinthHatchRequest: (_source, { id }, context) => {
        const me = requireUser(context)
        return context.data.hatchRequests.find(
          (request) => request.id === id && [request.senderId, request.recipientId].includes(me.id),
        )
      },
    },
    Mutation: {
      acceptObrinthHatchRequest: (_source, { input }, context) =>
        answerHatchRequest(context, input.id, 'ACCEPTED'),
      rejectObrinthHatchRequest: (_source, { input }, context) =>
        answerHatchRequest(context, input.id, 'REJECTED'),
    },
  },
}
