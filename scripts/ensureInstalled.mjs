// Runs before `npm start` and `npm test`, so that a fresh clone needs no step of its own.
import { execFileSync } from 'node:child_process'
import { copyFileSync, existsSync, lstatSync, readFileSync, unlinkSync } from 'node:fs'

/** The lock file of the last installation. Its time says nothing: a new checkout has newer files. */
const installed = 'node_modules/.installed-lock.json'
const wanted = 'package-lock.json'
if (!existsSync(installed) || !readFileSync(installed).equals(readFileSync(wanted))) {
  console.log('Installing dependencies …')
  // npm would empty the folder behind a link, which belongs to another checkout.
  if (lstatSync('node_modules', { throwIfNoEntry: false })?.isSymbolicLink()) unlinkSync('node_modules')
  execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  copyFileSync(wanted, installed)
}
