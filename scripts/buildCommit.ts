import { execFileSync, spawnSync } from 'node:child_process'
import { mkdtempSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'

/** Builds the app as it was at a commit. Returns the folder, which is deleted when this process ends. */
export function buildCommit(commit: string): string {
  const folder = mkdtempSync(join(tmpdir(), 'quillmar-commit-'))
  const run = (command: string, ...options: string[]) =>
    execFileSync(command, options, { cwd: folder, stdio: ['ignore', 'ignore', 'inherit'] })
  execFileSync('git', ['worktree', 'add', '--detach', folder, commit], { stdio: 'ignore' })
  process.on('exit', () => {
    rmSync(folder, { recursive: true, force: true })
    execFileSync('git', ['worktree', 'prune'])
  })
  const hasSamePackages =
    spawnSync('git', ['diff', '--quiet', commit, '--', 'package-lock.json']).status === 0
  if (hasSamePackages) symlinkSync(resolve('node_modules'), join(folder, 'node_modules'))
  else run('npm', 'ci')
  run('npx', 'vite', 'build', '--mode', 'backend', '--logLevel', 'error')
  return join(folder, 'dist')
}
