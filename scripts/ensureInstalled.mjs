// Runs before `npm start` and `npm test`, so that a fresh clone needs no separate installation.
import { execFileSync } from 'node:child_process'
import { copyFileSync, existsSync, lstatSync, readFileSync, unlinkSync } from 'node:fs'

/** The lock file of the last installation. Comparing times wouldn't do, since a new checkout has newer files. */
const installed = 'node_modules/.installed-lock.json'
const wanted = 'package-lock.json'
if (!existsSync(installed) || !readFileSync(installed).equals(readFileSync(wanted))) {
  console.log('Installing dependencies …')
  // If the folder is a link, it belongs to another checkout, and npm would empty it.
  if (lstatSync('node_modules', { throwIfNoEntry: false })?.isSymbolicLink()) unlinkSync('node_modules')
  execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  copyFileSync(wanted, installed)
}
