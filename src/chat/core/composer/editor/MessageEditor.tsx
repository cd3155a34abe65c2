import type { Node } from 'prosemirror-model'
import { EditorState, Selection } from 'prosemirror-state'
import { EditorView } from 'prosemirror-view'
import 'prosemirror-view/style/prosemirror.css'
import { type Ref, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { isPlainWeb } from '@/core/platform/platform'
import { TestIds } from '@/ui/test-ids'
import type { MentionedChannel, MentionedUser } from '../../message/ChatMessage'
import { getPlainText, type Writing } from '../Draft'
import type { WrittenText } from '../WrittenText'
import { editorClipboard } from './editorClipboard'
import { readMarkdown, writeMarkdown } from './editorMarkdown'
import { createEditorPlugins, type EditorEvents } from './editorPlugins'
import { editorSchema } from './editorSchema'
import { findTrigger, insertToken, type Trigger, watchTriggers } from './editorTriggers'
import styles from './MessageEditor.module.css'

export interface MessageEditorControls {
  read(): WrittenText
  /** Replaces a typed "@an" with a person, or "#ra" with a channel. */
  insert(record: MentionedUser | MentionedChannel): void
  focus(): void
}

interface Props extends EditorEvents {
  /** If its text differs from the editor's, it replaces that. */
  writing: Writing
  placeholder: string
  onWrite: (text: Node) => void
  onTrigger: (trigger: Trigger | undefined) => void
  /** Called when the editor is in place. */
  onReady: () => void
  ref: Ref<MessageEditorControls>
}

function readStored(stored: string): Node | undefined {
  try {
    return editorSchema.nodeFromJSON(JSON.parse(stored))
  } catch {
    // An earlier version of the app may have stored something else.
    return undefined
  }
}

function readWriting({ text, message, stored }: Writing): Node {
  const document = stored && readStored(stored)
  if (document) return document
  if (text === undefined) return readMarkdown(message?.metadata ?? {})
  if (typeof text !== 'string') return text
  const lines = text.split('\n').map((line) => (line ? editorSchema.text(line) : undefined))
  return editorSchema.node(
    'doc',
    null,
    lines.map((line) => editorSchema.node('paragraph', null, line)),
  )
}

/** The people or channels that the text names, each of them once, in their order. */
function findRecords<Found extends { id: string }>(doc: Node, type: Trigger['type']): Found[] {
  const found = new Map<string, Found>()
  doc.descendants((node) => {
    const { record } = node.attrs
    if (node.type.name === type && !found.has(record.id)) found.set(record.id, record)
  })
  return [...found.values()]
}

/** The field for a text with formatting, people and channels. Its code is loaded separately. */
export default function MessageEditor({
  writing,
  placeholder,
  onWrite,
  onTrigger,
  onReady,
  onEnter,
  onFile,
  ref,
}: Props) {
  const box = useRef<HTMLDivElement>(null)
  const view = useRef<EditorView>(null)
  const handlers = {
    onWrite: useEffectEvent(onWrite),
    onTrigger: useEffectEvent(onTrigger),
    onEnter: useEffectEvent(onEnter),
    onFile: useEffectEvent(onFile),
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: the handlers always call the latest functions
  useLayoutEffect(() => {
    const plugins = [
      ...createEditorPlugins({ onEnter: () => handlers.onEnter(), onFile: (file) => handlers.onFile(file) }),
      watchTriggers((trigger) => handlers.onTrigger(trigger)),
    ]
    const editor = new EditorView(box.current, {
      ...editorClipboard,
      state: EditorState.create({ schema: editorSchema, plugins }),
      dispatchTransaction(transaction) {
        editor.updateState(editor.state.apply(transaction))
        if (transaction.docChanged) handlers.onWrite(editor.state.doc)
      },
    })
    view.current = editor
    return () => editor.destroy()
  }, [])

  useLayoutEffect(() => {
    view.current!.setProps({
      attributes: ({ doc }) => ({
        role: 'textbox',
        'aria-multiline': 'true',
        'aria-label': placeholder,
        autocapitalize: 'sentences',
        enterkeyhint: isPlainWeb ? 'send' : 'enter',
        class: styles.editor!,
        'data-test-id': TestIds.ChatInputId,
        ...(doc.content.size === 2 && { 'data-placeholder': placeholder }),
      }),
    })
  }, [placeholder])

  useLayoutEffect(() => {
    const { doc, plugins } = view.current!.state
    if (writing.text === doc) return
    const text = readWriting(writing)
    view.current!.updateState(EditorState.create({ doc: text, plugins, selection: Selection.atEnd(text) }))
  }, [writing])

  useImperativeHandle(ref, () => ({
    read() {
      const { doc } = view.current!.state
      return {
        plainText: getPlainText({ text: doc }).trim(),
        markdown: writeMarkdown(doc),
        mentions: findRecords<MentionedUser>(doc, 'mention'),
        hashtags: findRecords<MentionedChannel>(doc, 'hashtag'),
        doc,
      }
    },
    insert(record) {
      const { state } = view.current!
      const trigger = findTrigger(state)
      if (trigger) view.current!.dispatch(insertToken(state, trigger, record))
      view.current!.focus()
    },
    focus: () => view.current!.focus(),
  }))

  const tellReady = useEffectEvent(onReady)
  useLayoutEffect(() => tellReady(), [])

  return <div ref={box} />
}
