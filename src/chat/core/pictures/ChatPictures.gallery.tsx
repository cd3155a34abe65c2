import { useState, useSyncExternalStore } from 'react'
import { Samples } from '@/ui/gallery/Samples'
import { getImageUrlForPath } from '@/ui/images/sizedImageUrl'
import { CameraTriggerBtn } from '../composer/buttons/CameraTriggerBtn'
import { ChatActionAddImageBtn } from '../composer/buttons/ChatActionAddImageBtn'
import { ChatInputContext } from '../composer/ChatInputContext'
import { Draft } from '../composer/Draft'
import { useWrittenPictures } from '../composer/pictures/useWrittenPictures'
import { ChatImageAsset } from './ChatImageAsset'

const photo = (name: string) => getImageUrlForPath(`places/${name}/${name}`)

function Writing() {
  const [draft] = useState(() => new Draft('gallery'))
  const { attachments } = useSyncExternalStore(draft.subscribe, draft.get)
  const { addAttachment } = useWrittenPictures(draft, '')
  return (
    <ChatInputContext value={{ addAttachment }}>
      <ChatActionAddImageBtn />
      <CameraTriggerBtn />
      {attachments.map(({ id, url, metadata }) => (
        <ChatImageAsset key={id} url={url} {...metadata} canPreview />
      ))}
    </ChatInputContext>
  )
}

export default () => (
  <>
    <Samples name="Pictures for a message">
      <Writing />
    </Samples>
    <Samples name="Of a known size, which they keep while they load">
      <ChatImageAsset url={photo('harbour')} width={1200} height={1200} canPreview />
      <ChatImageAsset url={photo('mill')} width={1200} height={600} canPreview />
      <ChatImageAsset url={photo('tower')} width={600} height={1200} canPreview />
      <ChatImageAsset url={photo('bench')} width={100} height={80} />
      <ChatImageAsset url={photo('wall')} width={4000} height={100} canPreview />
    </Samples>
    <Samples name="Of an unknown size">
      <ChatImageAsset url={photo('bridge')} canPreview />
    </Samples>
    <Samples name="Hidden, and missing">
      <ChatImageAsset
        url={photo('harbour')}
        width={1200}
        height={1200}
        maxWidth={200}
        canPreview
        shouldBlur
      />
      <ChatImageAsset url="data:image/png,missing" width={600} height={400} canPreview />
      <ChatImageAsset url="data:image/png,missing" canPreview />
    </Samples>
  </>
)
