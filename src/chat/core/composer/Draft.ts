import type { Node } from 'prosemirror-model'
import type { Environment } from 'relay-runtime'
import { perSession } from '@/core/graphql/perSession'
import { DraftStore } from '@/core/storage/DraftStore'
import { dataUrlToFile } from '@/ui/uploads/dataUrlToFile'
import type { ChatMessage } from '../message/ChatMessage'
import { unsentPictures } from '../sending/unsentPictures'
import type { InputAttachment } from './ChatInputContext'

export const MAX_INPUT_ATTACHMENTS = 3

/** A text that somebody is writing. */
export interface Writing {
  /** The message that is being edited. A new message has none. */
  readonly message?: ChatMessage
  /** In the editor's format, or plain while the editor loads. Without it, the editor shows the message's own text. */
  readonly text?: Node | string
  /** For a draft from before the app was closed: its text with mentions, in the editor's format as JSON. */
  readonly stored?: string
}

export interface DraftState {
  /** The new message, then those that are being edited. The last one is in the editor. */
  readonly writings: readonly [Writing, ...Writing[]]
  /** The pictures of the new message. */
  readonly attachments: readonly InputAttachment[]
  /** The addresses in its text whose pictures have been asked for. */
  readonly links: readonly string[]
}

const EMPTY: DraftState = { writings: [{}], attachments: [], links: [] }

/**
 * What somebody is writing in one conversation. It is still there when they come back from elsewhere. The new message
 * and its pictures are also kept on the device, since phones close apps that are out of sight.
 */
export class Draft {
  /** When the last message was sent, by the page's own clock, which nobody can set. */
  lastSentAt = -Infinity
  private state: DraftState
  private readonly listeners = new Set<() => void>()
  /** What edits that failed would have said, by message. */
  private readonly unsaved = new Map<string, Node>()

  /** `key` is its key on the device. It says whose draft it is, and in which conversation. */
  constructor(private readonly key: string) {
    const message = { text: DraftStore.get(key), stored: DraftStore.get(`${key} document`) }
    this.state = { ...EMPTY, writings: [message] }
    void this.restorePictures()
  }

  /** The same object until something changes. */
  readonly get = (): DraftState => this.state

  readonly subscribe = (onChange: () => void): (() => void) => {
    this.listeners.add(onChange)
    return () => void this.listeners.delete(onChange)
  }

  /** Changes the text in the editor. */
  write(text: Node | string): void {
    const [message, ...edits] = this.state.writings
    const last = edits.pop()
    this.set({ writings: last ? [message, ...edits, { ...last, text }] : [{ text }] })
  }

  /**
   * Puts a message into the editor, with any text for it that could not be saved. What was there before comes back
   * afterwards. If the message is already being edited, that text stays.
   */
  edit(message: ChatMessage, text = this.unsaved.get(message.id)): void {
    const known = this.state.writings.find((writing) => writing.message?.id === message.id)
    this.endEdit(message)
    this.set({ writings: [...this.state.writings, known ?? { message, text }] })
  }

  /** Keeps a text that could not be saved until the person edits that message again. */
  keepEdit({ id }: ChatMessage, text: Node): void {
    this.unsaved.set(id, text)
  }

  /** For when the edit of this message has been sent or given up. */
  endEdit({ id }: ChatMessage): void {
    this.unsaved.delete(id)
    const [message, ...edits] = this.state.writings
    this.set({ writings: [message, ...edits.filter((edit) => edit.message?.id !== id)] })
  }

  /** For when the new message has been sent. */
  clear(): void {
    const [, ...edits] = this.state.writings
    this.set({ ...EMPTY, writings: [{}, ...edits] })
  }

  /** A picture that is there already, or one too many, changes nothing. */
  readonly addAttachment = (attachment: InputAttachment): void => {
    const { attachments } = this.state
    if (attachments.length >= MAX_INPUT_ATTACHMENTS || attachments.some(({ id }) => id === attachment.id))
      return
    this.set({ attachments: [...attachments, attachment] })
  }

  removeAttachment(removed: string): void {
    this.set({ attachments: this.state.attachments.filter(({ id }) => id !== removed) })
  }

  /** Takes the addresses that are in the text now. Pictures of other addresses go. */
  setLinks(links: readonly string[]): void {
    const gone = this.state.links.filter((link) => !links.includes(link))
    this.set({ links })
    for (const link of gone) this.removeAttachment(link)
  }

  private set(changes: Partial<DraftState>) {
    const before = this.state
    this.state = { ...before, ...changes }
    this.keepText()
    if (this.state.attachments !== before.attachments) this.keepPictures()
    for (const listener of this.listeners) listener()
  }

  private keepText() {
    const [message] = this.state.writings
    const { text, stored = '' } = message
    const plainText = getPlainText(message)
    DraftStore.keep(this.key, plainText)
    // The plain text doesn't say whom it mentions.
    const document = typeof text === 'object' ? JSON.stringify(text) : stored
    DraftStore.keep(`${this.key} document`, plainText && document)
  }

  private keepPictures() {
    const { key } = this
    const { attachments } = this.state
    void (attachments.length ? unsentPictures.keep({ id: key, attachments }) : unsentPictures.forget(key))
  }

  private async restorePictures() {
    for (const { id = '', filename = '', ...picture } of (await unsentPictures.find(this.key)) ?? [])
      this.addAttachment({ ...picture, id, filename, file: dataUrlToFile(picture.url, filename) })
  }
}

const getDrafts = perSession(() => new Map<string, Draft>())

export function getDraft(environment: Environment, channelId: string, writerId: string): Draft {
  const drafts = getDrafts(environment)
  const draft = drafts.get(channelId) ?? new Draft(`${writerId} ${channelId}`)
  drafts.set(channelId, draft)
  return draft
}

/** The text without its formatting. */
export const getPlainText = ({ text, message }: Writing): string =>
  typeof text === 'object' ? text.textBetween(0, text.content.size, '\n') : (text ?? message?.content ?? '')
