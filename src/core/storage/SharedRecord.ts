import { copyAsJson, type JsonRecord, mergeInto } from './jsonRecord'

type Change = (content: JsonRecord) => void

/** A record in memory. All stores of the same name share it, so that none of them reverts another's changes. */
export class SharedRecord {
  content: JsonRecord = {}
  isLoaded = false
  /** False when the stored record could not be read: writing would overwrite it. */
  isWritable = true
  /** What the device had after the last write. Anything else is from another tab. */
  storedText: string | null = null
  private readonly earlyChanges: Change[] = []

  change(change: Change): void {
    change(this.content)
    if (!this.isLoaded) this.earlyChanges.push(change)
  }

  /**
   * Stored values take precedence over the defaults, unless they are damaged: readers rely on the objects among the
   * defaults. Changes made before the record could be read take precedence over both.
   */
  load(defaults: object, read: () => JsonRecord | null): void {
    const known = this.isLoaded ? this.content : read()
    if (!known) this.isWritable = false
    this.content = mergeInto(copyAsJson(defaults), known ?? {}, true)
    this.isLoaded = true
    for (const change of this.earlyChanges.splice(0)) change(this.content)
  }
}
