// @vitest-environment node
import { execFileSync } from 'node:child_process'
import { mkdtempSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, it } from 'vitest'

it('keeps the source maps out of a release and puts them beside it', () => {
  const root = mkdtempSync(join(tmpdir(), 'release-'))
  const files = {
    'index.html': '<script type="module" src="main.js"></script>',
    'main.js': 'console.log("Here")',
    'vite.config.ts': `import { separateSourceMaps } from '${join(import.meta.dirname, 'separateSourceMaps.ts')}'
      export default { plugins: [separateSourceMaps('${join(root, 'maps')}')] }`,
  }
  for (const [name, text] of Object.entries(files)) writeFileSync(join(root, name), text)
  execFileSync(process.execPath, ['node_modules/vite/bin/vite.js', 'build', root], { stdio: 'ignore' })

  const [script, ...others] = readdirSync(join(root, 'dist/assets'))
  expect(others).toEqual([])
  expect(readFileSync(join(root, 'dist/assets', script!), 'utf8')).not.toContain('sourceMappingURL')
  expect(readdirSync(join(root, 'maps/assets'))).toEqual([`${script}.map`])
})
