/** Runs functions in a page, in any engine. The functions can't use anything around them here. */
export interface InPage {
  evaluate<Result>(run: () => Result): Promise<Awaited<Result>>
  evaluate<Result, Arg>(run: (arg: Arg) => Result, arg: Arg): Promise<Awaited<Result>>
}
