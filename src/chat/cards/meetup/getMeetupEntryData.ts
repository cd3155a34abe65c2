import type { EntryData } from '@/meetups/actions/EventRendererContext'
import type { Chat } from '../../core/ChatContext'

/** Tells analytics in which chat a meetup was opened. */
export const getMeetupEntryData = ({ channelId, reportContext }: Chat): EntryData => ({
  entryPoint: reportContext ? `ChatMessage: ${reportContext}` : 'ChatMessage',
  channelId,
})
