/** Sends a command of the WebDriver standard and returns its value. */
export async function sendCommand(method: string, address: string, body?: object) {
  const response = await fetch(address, { method, body: body && JSON.stringify(body) })
  const { value } = await response.json()
  if (!response.ok) throw new Error(`${address}: ${value.error} ${value.message}`)
  return value
}
