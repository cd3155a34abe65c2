import { TimeMs } from '../time/TimeMs'
import { timeout } from '../time/timeout'

interface InteropCall {
  rpcName: string
  resolve(data: unknown): void
  reject(error: unknown): void
  validator(data: unknown): boolean
}

const ANSWER_LIMIT_MS = 30 * TimeMs.SECOND

const HINT = 'Return all the data that the plugin would.'

const pendingInteropCalls = new Map<string, InteropCall>()

const takeCall = (promiseId: string): InteropCall | undefined => {
  const call = pendingInteropCalls.get(promiseId)
  pendingInteropCalls.delete(promiseId)
  return call
}

const isAccepted = ({ validator }: InteropCall, data: unknown): boolean => {
  try {
    return validator(data)
  } catch {
    return false
  }
}

/** The host game answers here. Each call takes one answer; the result says whether it was accepted. */
export const interopResolver = {
  resolve(promiseId: string, data?: unknown): boolean {
    const call = takeCall(promiseId)
    if (!call) return false
    const accepted = isAccepted(call, data)
    if (accepted) call.resolve(data)
    else call.reject(new TypeError(`Resolved data did not pass validation for ${call.rpcName}!\n${HINT}`))
    return accepted
  },

  reject(promiseId: string, error?: unknown): boolean {
    const call = takeCall(promiseId)
    call?.reject(error)
    return Boolean(call)
  },
}

/** Asks the host for something. `send` passes on the call with the promise id that the host uses to answer. */
export const asyncInteropCall = <Answer>(
  rpcName: string,
  send: (promiseId: string) => void,
  validator: (data: unknown) => boolean = () => true,
): Promise<Answer> => {
  const promiseId = `quillmar-async-interop-${crypto.randomUUID()}`
  const answer = new Promise<Answer>((resolve, reject) => {
    pendingInteropCalls.set(promiseId, {
      rpcName,
      resolve: resolve as InteropCall['resolve'],
      reject,
      validator,
    })
    send(promiseId)
  })
  const silence = timeout(
    ANSWER_LIMIT_MS,
    `Interop failed to respond within ${ANSWER_LIMIT_MS}ms. ${rpcName}`,
  )
  return Promise.race([answer, silence]).finally(() => takeCall(promiseId))
}
