import { BaseStorage } from '@/core/storage/BaseStorage'
import type { AccountSetupSlideKey } from './AccountSetupSlideKey'

export type AnsweredSteps = Partial<Record<AccountSetupSlideKey, boolean>>

/**
 * The steps of the set-up that each person has answered, by the person's id. After a reload in the middle, they
 * continue where they were.
 */
const AnsweredStepsStore = new BaseStorage<{ answered: Record<string, AnsweredSteps> }>('AccountSetupStore', {
  answered: {},
})

export const getAnsweredSteps = (personId: string): AnsweredSteps =>
  AnsweredStepsStore.get('answered')?.[personId] ?? {}

export const markStepAnswered = (personId: string, step: AccountSetupSlideKey): void =>
  void AnsweredStepsStore.set('answered', { [personId]: { [step]: true } })
