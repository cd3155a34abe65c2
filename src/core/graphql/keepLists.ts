import {
  ConnectionHandler,
  DefaultHandlerProvider,
  type GraphQLResponse,
  Observable,
  type ObservableFromValue,
} from 'relay-runtime'

let areListsKept = false

const connectionHandler: typeof ConnectionHandler = {
  ...ConnectionHandler,
  update(store, payload) {
    const list = store.get(payload.dataID)?.getLinkedRecord(payload.handleKey)
    if (!list || !areListsKept) ConnectionHandler.update(store, payload)
  },
}

/** The first page of a list takes the place of all stored ones, unless its answer passes through `keepLists`. */
export const handlerProvider: typeof DefaultHandlerProvider = (handle) =>
  handle === 'connection' ? connectionHandler : DefaultHandlerProvider(handle)

/** Lets an answer complete what is stored, while lists stay as long as they are. */
export const keepLists = (answer: ObservableFromValue<GraphQLResponse>): Observable<GraphQLResponse> =>
  Observable.create((sink) =>
    Observable.from(answer).subscribe({
      next(value) {
        areListsKept = true
        sink.next(value)
        areListsKept = false
      },
      error: sink.error,
      complete: sink.complete,
    }),
  )
