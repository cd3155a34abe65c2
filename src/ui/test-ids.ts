/**
 * The names by which automated checks find an element ("data-test-id") and the elements that repeat in a list
 * ("data-test-list-id"). Each is a separate constant, so that the bundle only contains those in use.
 */
export * as TestIds from './test-ids/TestIds'
export * as TestListIds from './test-ids/TestListIds'
