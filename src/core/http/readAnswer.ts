const parse = (body: string): unknown => {
  try {
    return JSON.parse(body)
  } catch {
    return body
  }
}

/**
 * Resolves to the body of the backend's answer, parsed if it is JSON. Rejects if the network has sent a web page instead,
 * such as the sign-in page of a café's Wi-Fi or the notice of a firewall: nothing has succeeded, and nobody is banned.
 * With any other status, the page may come from the backend's own proxy, which has found that a session is over or a photo
 * too large.
 */
export async function readAnswer(response: Response): Promise<unknown> {
  const body = await response.text()
  if ([200, 403].includes(response.status) && /^\s*</.test(body)) throw new Error('Not the backend’s answer')
  return parse(body)
}
