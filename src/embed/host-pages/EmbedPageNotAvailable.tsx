import NotFoundPage from '@/ui/pages/NotFoundPage'
import { BackToGameButton } from '../frame/BackToGameButton'

export const EmbedPageNotAvailable = () => (
  <NotFoundPage>
    <BackToGameButton />
  </NotFoundPage>
)
