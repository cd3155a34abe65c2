/**
 * Uploads a photo from the game. It shows what the file's name mentions, such as "/photos/windmill.png". Rejects if the
 * backend doesn't accept it.
 */
export async function uploadPhoto({ filePath = '' }: Record<string, string>): Promise<unknown> {
  const { origin } = window.location
  const fileName = filePath.split('/').at(-1)!
  const picture = await (await fetch(`${origin}/images/places/${encodeURIComponent(fileName)}`)).blob()
  const form = new FormData()
  form.append('photo', new File([picture], fileName, { type: picture.type }))
  const response = await fetch(`${origin}/game-photos`, { method: 'POST', body: form })
  if (!response.ok) throw new Error('The photo could not be uploaded')
  return response.json()
}
