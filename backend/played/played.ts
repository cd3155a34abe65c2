/** Answers requests for the scripts of the played phone and the played games; null for all others. */
export const servePlayed = async (_request: Request): Promise<Response | null> => null

/** The page as its visitor gets it: in a plain browser, on the played phone or inside a played game. */
export const playPage = (_request: Request, html: string): Response =>
  new Response(html, { headers: { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-cache' } })
