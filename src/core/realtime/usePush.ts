import { usePushHandler } from './PushGatewayContext'
import { type PushData, type PushJsonAction, readPush } from './PushJsonAction'

/**
 * Receives one of the app's own actions on a topic for as long as the component is mounted:
 *
 *     usePush(useMyTopicId(), PushJsonAction.WARN, () => setIsOpen(true))
 *
 * Without a topic, it receives nothing.
 */
export function usePush<Action extends PushJsonAction>(
  topicId: string | null | undefined,
  action: Action,
  onPush: (data: PushData[Action]) => void,
): void {
  usePushHandler(topicId, 'QUILLMAR_JSON', (push) => {
    const data = readPush(push, action)
    if (data) onPush(data)
  })
}
