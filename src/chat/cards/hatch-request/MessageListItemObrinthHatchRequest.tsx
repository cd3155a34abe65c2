import { lazyPart } from '@/core/loading/lazyPart'
import { optional, text } from '@/core/realtime/jsonReaders'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { getImageUrlForPath } from '@/ui/images/sizedImageUrl'
import { useChat } from '../../core/ChatContext'
import { ChatImageAsset } from '../../core/pictures/ChatImageAsset'
import { type MessageItemProps, MessageListItemFrame } from '../../core/row/MessageListItemFrame'
import { ButtonRow } from '../ButtonRow'
import { HatchNews } from './HatchNews'

const HatchAnswer = lazyPart(() => import('./HatchAnswer'), ButtonRow)

const SIZE = 300

/** A player of Obrinth asks another one, who can answer right here, to hatch a creature. */
export function MessageListItemObrinthHatchRequest({ message }: MessageItemProps) {
  const { user } = useChat()
  const { obrinthPhotoId, obrinthRequestId, obrinthExpiryTimeUnix } = message.metadata
  const photoId = optional(text)(obrinthPhotoId)
  return (
    <MessageListItemFrame
      message={message}
      isFirst
      author={<HatchNews message={message} textKey="OBRINTH_HATCH_REQUEST" />}
    >
      {photoId && <ChatImageAsset url={getImageUrlForPath(photoId)} width={SIZE} height={SIZE} canPreview />}
      {user && user.id !== message.sender.id && (
        <UIErrorBoundarySilent>
          <HatchAnswer
            requestId={optional(text)(obrinthRequestId) ?? ''}
            expiresAt={toDeviceTime(Number.parseInt(String(obrinthExpiryTimeUnix ?? 0), 10) * 1000)}
          />
        </UIErrorBoundarySilent>
      )}
    </MessageListItemFrame>
  )
}
