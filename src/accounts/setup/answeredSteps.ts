import { BaseStorage } from '@/core/storage/BaseStorage'
import type { AccountSetupSlideKey } from './AccountSetupSlideKey'

export type AnsweredSteps = Partial<Record<AccountSetupSlideKey, boolean>>

/**
 * By the person's id: which steps of the set-up they are through with. Whoever loads the page again in the middle goes
 * on where they were.
 */
const AnsweredStepsStore = new BaseStorage<{ answered: Record<string, AnsweredSteps> }>('AccountSetupStore', {
  answered: {},
})

export const getAnsweredSteps = (personId: string): AnsweredSteps =>
  AnsweredStepsStore.get('answered')?.[personId] ?? {}

export const markStepAnswered = (personId: string, step: AccountSetupSlideKey): void =>
  void AnsweredStepsStore.set('answered', { [personId]: { [step]: true } })
