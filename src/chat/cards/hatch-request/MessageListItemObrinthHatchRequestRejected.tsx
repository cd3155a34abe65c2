import { type MessageItemProps, MessageListItemFrame } from '../../core/row/MessageListItemFrame'
import { HatchNews } from './HatchNews'

export const MessageListItemObrinthHatchRequestRejected = ({ message }: MessageItemProps) => (
  <MessageListItemFrame
    message={message}
    isFirst
    author={<HatchNews message={message} textKey="OBRINTH_HATCH_REQUEST_REJECTED" />}
  />
)
