/** What can run functions in a page, in any engine. They know nothing of what is around them here. */
export interface InPage {
  evaluate<Result>(run: () => Result): Promise<Awaited<Result>>
  evaluate<Result, Arg>(run: (arg: Arg) => Result, arg: Arg): Promise<Awaited<Result>>
}
