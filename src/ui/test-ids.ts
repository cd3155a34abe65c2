/**
 * The names by which automated checks find an element ("data-test-id") and the elements that repeat in a
 * list ("data-test-list-id"). Each is a constant of its own, so that the bundle holds only those in use.
 */
export * as TestIds from './test-ids/TestIds'
export * as TestListIds from './test-ids/TestListIds'
