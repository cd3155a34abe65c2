import { BaseStorage } from '@/core/storage/BaseStorage'

interface Fields {
  /** The collection that the person looked at last. */
  lastSelectedCollectionName: string | null
}

export const StickersStore = new BaseStorage<Fields>('StickersStore', { lastSelectedCollectionName: null })
