import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { AppealContentViolationMutation as Mutation } from '@/__generated__/AppealContentViolationMutation.graphql'
import type { hasBeenAppealed_Query } from '@/__generated__/hasBeenAppealed_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'

export const AppealContentViolationMutation = {
  /** Also resolves if the backend already has an appeal. */
  commit(environment: Environment, input: Mutation['variables']['input']) {
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation AppealContentViolationMutation($input: AppealContentInput!) {
          appealContentViolation(input: $input) {
            success
          }
        }
      `,
      variables: { input },
      mustSucceed: true,
    })
    const hasBeenAppealed = async () => {
      const { contentViolationObject } = await fetchData<hasBeenAppealed_Query>(
        environment,
        graphql`
          query hasBeenAppealed_Query($input: ContentViolationObjectRequest!) {
            contentViolationObject(input: $input) {
              hasBeenAppealed
            }
          }
        `,
        { input },
      )
      return contentViolationObject?.hasBeenAppealed ?? false
    }
    return verifyOnFailure(environment, answer, hasBeenAppealed)
  },
}
