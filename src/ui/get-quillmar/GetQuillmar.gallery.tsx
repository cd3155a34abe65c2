import { useState } from 'react'
import { UIButton } from '../buttons/UIButton'
import { Samples } from '../gallery/Samples'
import { UIText } from '../text/UIText'
import { GetQuillmarDialog } from './GetQuillmarDialog'

export default function GetQuillmarGallery() {
  const [open, setOpen] = useState<'features' | 'own body'>()
  const close = () => setOpen(undefined)
  return (
    <Samples name="The offer of the phone app">
      <UIButton onClick={() => setOpen('features')}>What the app can do</UIButton>
      <GetQuillmarDialog isOpen={open === 'features'} close={close} />
      <UIButton onClick={() => setOpen('own body')}>A body of its own</UIButton>
      <GetQuillmarDialog
        isOpen={open === 'own body'}
        close={close}
        renderCustomBody={() => <UIText>Your friends are there already.</UIText>}
      />
    </Samples>
  )
}
