import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { fetchImageAsDataUrl } from '@/ui/images/readImage'
import { extractUrlsFromMarkdown } from '@/ui/markdown/extractUrlsFromMarkdown'
import { compressImageForUpload } from '@/ui/uploads/compressImageForUpload'
import { dataUrlToFile } from '@/ui/uploads/dataUrlToFile'
import { FileValidationResult } from '@/ui/uploads/FileValidationResult'
import { useUploadFailure } from '@/ui/uploads/useUploadFailure'
import { validateUploadFile } from '@/ui/uploads/validateUploadFile'
import { type Draft, MAX_INPUT_ATTACHMENTS } from '../Draft'
import { createInputAttachment } from './createInputAttachment'

/** How long somebody has to pause before their text is searched for addresses. */
const PAUSE_MS = 500

/**
 * The pictures of a new message: those that people add, and those whose address is in its text. `onFailure` has to stay
 * the same. It is called for a picture that somebody has added in vain.
 */
export function useWrittenPictures(draft: Draft, text: string, onFailure?: () => void) {
  const reportFailure = useUploadFailure()
  const [preparing, setPreparing] = useState(0)

  /** Resolves to what is wrong with the file, if anything. Rejects for one that can't be read. */
  const prepare = useCallback(
    async (original: File, link?: string) => {
      const file = await compressImageForUpload(original)
      const failure = validateUploadFile(file)
      if (failure) return failure
      const attachment = await createInputAttachment(file, link)
      // The address may be gone by now, or the message sent.
      if (!link || draft.get().links.includes(link)) draft.addAttachment(attachment)
    },
    [draft],
  )
  const addAttachment = useCallback(
    async (coming: File | Promise<File>) => {
      setPreparing((count) => count + 1)
      try {
        const file = await coming
        if (draft.get().attachments.length >= MAX_INPUT_ATTACHMENTS) return
        const failure = await prepare(file).catch(() => FileValidationResult.INVALID_FILE_TYPE)
        if (!failure) return
        reportFailure(failure)
        onFailure?.()
      } catch (error) {
        onFailure?.()
        throw error
      } finally {
        setPreparing((count) => count - 1)
      }
    },
    [draft, prepare, reportFailure, onFailure],
  )

  const addLinked = async (link: string) => {
    const failure = await prepare(dataUrlToFile(await fetchImageAsDataUrl(link), link), link)
    if (failure) reportFailure(failure)
  }
  const findLinks = () => {
    const known = draft.get().links
    const links = extractUrlsFromMarkdown(text)
    draft.setLinks(links)
    for (const link of links) if (!known.includes(link)) addLinked(link).catch(() => {})
  }
  const findLinksLater = useEffectEvent(findLinks)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the text restarts the pause
  useEffect(() => {
    const timer = setTimeout(() => findLinksLater(), PAUSE_MS)
    return () => clearTimeout(timer)
  }, [text])

  return {
    addAttachment,
    /** Whether a picture that was added is still being read, and scaled down if need be. */
    isPreparing: preparing > 0,
    /** To be called right before the message is sent, when what is in its text counts. */
    findLinks,
  }
}
