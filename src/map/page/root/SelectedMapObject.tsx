import { useMapPage } from './MapPageContext'

export function SelectedMapObject() {
  const { selectedMapObjectId } = useMapPage()
  return selectedMapObjectId
}
