import { useState } from 'react'
import { Samples } from '../gallery/Samples'
import { getImageDimensions } from '../images/readImage'
import { AvatarPhotoPicker } from '../pickers/AvatarPhotoPicker'
import { UIText } from '../text/UIText'
import { useUploadPreparation } from './useUploadPreparation'

async function describe(file: File): Promise<string> {
  const url = URL.createObjectURL(file)
  const { naturalWidth, naturalHeight } = await getImageDimensions(url)
  URL.revokeObjectURL(url)
  return `${file.name}, ${file.type}, ${(file.size / 1e6).toFixed(1)} MB, ${naturalWidth} × ${naturalHeight}`
}

function Photo({ type, text }: { type?: 'image'; text?: string }) {
  const { prepareUpload } = useUploadPreparation()
  const [photo, setPhoto] = useState({ dataUrl: '', description: 'nothing' })

  const update = async (dataUrl: string) => {
    const file = dataUrl && (await prepareUpload(dataUrl, 'gallery-photo'))
    setPhoto(file ? { dataUrl, description: await describe(file) } : { dataUrl: '', description: 'nothing' })
  }

  return (
    <div>
      <AvatarPhotoPicker
        avatarDataUrl={photo.dataUrl}
        updateAvatarUrl={update}
        type={type}
        customDefaultText={text}
      />
      <UIText variant="h5">To upload: {photo.description}</UIText>
    </div>
  )
}

export default () => (
  <Samples name="Photos as they would be uploaded">
    <Photo />
    <Photo type="image" text="CHOOSE PHOTO" />
  </Samples>
)
