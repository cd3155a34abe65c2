/** Decodes the data URL itself, since the page's content security policy forbids fetching one. */
export function dataUrlToFile(dataUrl: string, fileName: string): File {
  const comma = dataUrl.indexOf(',')
  const [type = ''] = dataUrl.slice(dataUrl.indexOf(':') + 1, comma).split(';')
  const text = atob(dataUrl.slice(comma + 1))
  const bytes = new Uint8Array(text.length)
  for (let i = 0; i < text.length; i++) bytes[i] = text.charCodeAt(i)
  return new File([bytes], fileName, { type })
}
