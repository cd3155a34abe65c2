import { useEffect, useEffectEvent } from 'react'
import { fetchImageAsDataUrl } from '@/ui/images/readImage'
import { extractUrlsFromMarkdown } from '@/ui/markdown/extractUrlsFromMarkdown'
import { compressImageForUpload } from '@/ui/uploads/compressImageForUpload'
import { dataUrlToFile } from '@/ui/uploads/dataUrlToFile'
import { useUploadFailure } from '@/ui/uploads/useUploadFailure'
import { validateUploadFile } from '@/ui/uploads/validateUploadFile'
import type { Draft } from '../Draft'
import { createInputAttachment } from './createInputAttachment'

/** How long somebody has not typed when their text is searched for addresses. */
const PAUSE_MS = 500

/** The pictures that come with the text of a new message: those that are pasted, and those whose address is typed. */
export function useWrittenPictures(draft: Draft, text: string) {
  const tellFailure = useUploadFailure()

  /** Says why a file is not taken. One that can't be read is left out without a word. */
  const addFile = async (file: File, link?: string) => {
    const failure = validateUploadFile(file)
    if (failure) return tellFailure(failure)
    const attachment = await createInputAttachment(file, link)
    // The address may be gone by now, or the message sent.
    if (!link || draft.get().links.includes(link)) draft.addAttachment(attachment)
  }
  const addLinked = async (link: string) => {
    const file = dataUrlToFile(await fetchImageAsDataUrl(link), link)
    await addFile(await compressImageForUpload(file), link)
  }

  const findLinks = () => {
    const known = draft.get().links
    const links = extractUrlsFromMarkdown(text)
    draft.setLinks(links)
    for (const link of links) if (!known.includes(link)) addLinked(link).catch(() => {})
  }
  const findLinksLater = useEffectEvent(findLinks)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the text begins the pause anew
  useEffect(() => {
    const timer = setTimeout(() => findLinksLater(), PAUSE_MS)
    return () => clearTimeout(timer)
  }, [text])

  return {
    addPastedFile: (file: File) => void addFile(file).catch(() => {}),
    /** For right before the message is sent: what stands in its text now counts. */
    findLinks,
  }
}
