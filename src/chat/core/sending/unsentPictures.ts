import type { ChatAttachment, ChatMessage } from '../message/ChatMessage'

const NAME = 'unsentPictures'

const settle = <Result>(request: IDBRequest<Result>): Promise<Result> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

/** Opens the database each time, since phones cut the connections of apps that are out of sight. */
async function use<Result>(
  act: (pictures: IDBObjectStore) => IDBRequest<Result>,
): Promise<Result | undefined> {
  try {
    const opening = indexedDB.open(NAME)
    opening.onupgradeneeded = () => opening.result.createObjectStore(NAME)
    const database = await settle(opening)
    const result = settle(act(database.transaction(NAME, 'readwrite').objectStore(NAME)))
    database.close()
    return await result
  } catch {
    // The device may be full, or store nothing. After a restart, the app then says that the message can't be sent.
    return undefined
  }
}

/**
 * The pictures of messages that have not arrived, by the ids of the messages, and of those that are being written, by
 * the writer's id and the channel's.
 */
export const unsentPictures = {
  /** Without the files, which some of the iPhone's web views can't store. The data URLs contain the same. */
  keep({ id, attachments }: Pick<ChatMessage, 'id' | 'attachments'>) {
    const stored = attachments.map((attachment) => ({ ...attachment, file: undefined }))
    return use((pictures) => pictures.put(stored, id))
  },
  find: (id: string) => use<readonly ChatAttachment[] | undefined>((pictures) => pictures.get(id)),
  forget: (id: string) => use((pictures) => pictures.delete(id)),
  forgetDrafts: (writerId: string) =>
    use((pictures) => pictures.delete(IDBKeyRange.bound(`${writerId} `, `${writerId} \uffff`))),
}
