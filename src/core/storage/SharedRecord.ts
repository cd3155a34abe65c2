import { copyAsJson, type JsonRecord, mergeInto } from './jsonRecord'

type Change = (content: JsonRecord) => void

/** A record in memory. All stores of the same name share it, so that none restores what another has changed. */
export class SharedRecord {
  content: JsonRecord = {}
  isLoaded = false
  /** False when the stored record could not be read: writing would overwrite it. */
  isWritable = true
  private readonly earlyChanges: Change[] = []

  change(change: Change): void {
    change(this.content)
    if (!this.isLoaded) this.earlyChanges.push(change)
  }

  /**
   * What is stored wins over the defaults, unless it is damaged: readers rely on the objects among these. What was changed
   * before it could be read wins over both.
   */
  load(defaults: object, read: () => JsonRecord | null): void {
    const known = this.isLoaded ? this.content : read()
    if (!known) this.isWritable = false
    this.content = mergeInto(copyAsJson(defaults), known ?? {}, true)
    this.isLoaded = true
    for (const change of this.earlyChanges.splice(0)) change(this.content)
  }
}
