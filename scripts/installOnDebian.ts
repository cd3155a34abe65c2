import { type StdioOptions, spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'

/** Installs something for the journeys, but only where nobody has to be asked: as root on a bare Debian machine. */
export function installOnDebian(name: string, ...packages: string[]): void {
  if (!existsSync('/usr/bin/apt-get') || process.getuid?.() !== 0) return
  console.log(`Installing ${name} …`)
  const stdio: StdioOptions = ['ignore', 'ignore', 'inherit']
  spawnSync('apt-get', ['update', '-q'], { stdio })
  spawnSync('apt-get', ['install', '-y', '-q', ...packages], {
    stdio,
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  })
}
