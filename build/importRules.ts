import { relative, resolve } from 'node:path'
import type { Plugin } from 'vite'

const source = resolve(import.meta.dirname, '../src')

/**
 * The ranks of the folders in `src`. Files import only from folders of a lower rank, or of their own. Features have
 * rank 2.
 */
const RANKS: Record<string, number> = { core: 0, ui: 1, embed: 3, 'public-web': 3, shell: 4 }
const rankOf = (folder: string) => RANKS[folder] ?? 2

type Graph = Map<string, string[]>

function findCycle(graph: Graph): string[] | undefined {
  const done = new Set<string>()
  const path: string[] = []
  const visit = (file: string): string[] | undefined => {
    if (path.includes(file)) return [...path.slice(path.indexOf(file)), file]
    if (done.has(file)) return
    path.push(file)
    for (const next of graph.get(file) ?? []) {
      const cycle = visit(next)
      if (cycle) return cycle
    }
    path.pop()
    done.add(file)
  }
  for (const file of graph.keys()) {
    const cycle = visit(file)
    if (cycle) return cycle
  }
}

/** Returns a line for each forbidden static import among the files of `src`. */
export function checkImports(graph: Graph): string[] {
  const faults: string[] = []
  for (const [file, imports] of graph) {
    const folder = file.split('/')[0]!
    for (const target of imports) {
      const targetFolder = target.split('/')[0]!
      if (!file.includes('/') || folder === targetFolder) continue
      if (rankOf(targetFolder) > rankOf(folder) || (rankOf(folder) === 3 && rankOf(targetFolder) === 3)) {
        faults.push(
          `${file} imports ${target}: "${folder}" must not know "${targetFolder}". Move what it needs to "${folder}" or below, or have "${targetFolder}" hand it over`,
        )
      } else if (rankOf(folder) === 2 && rankOf(targetFolder) === 2 && target.endsWith('.tsx')) {
        faults.push(
          `${file} imports ${target} of another feature: load it with lazyPart, or move it to src/ui if it knows no feature`,
        )
      }
    }
  }
  const cycle = findCycle(graph)
  return cycle ? [...faults, `Import cycle: ${cycle.join(' -> ')}`] : faults
}

/** Fails the build on an import that the layout of the code forbids. */
export const importRules = (): Plugin => ({
  name: 'import-rules',
  apply: 'build',
  buildEnd(error) {
    if (error) return
    const local = (id: string) =>
      id.startsWith(`${source}/`) && !id.includes('__generated__') && /\.tsx?$/.test(id)
    const name = (id: string) => relative(source, id)
    const graph: Graph = new Map(
      [...this.getModuleIds()]
        .filter(local)
        .map((id) => [name(id), (this.getModuleInfo(id)?.importedIds ?? []).filter(local).map(name)]),
    )
    const faults = checkImports(graph)
    if (faults.length) this.error(faults.join('\n'))
  },
})
