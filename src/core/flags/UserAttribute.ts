/** What a person's `remoteConfigFlags` can hold. These are not feature flags. */
export const UserAttribute = {
  /** May become a community ambassador or leader. */
  IS_CA_CL_CANDIDATE: 'is_ca_cl_candidate',
} as const
