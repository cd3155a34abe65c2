/** What the `remoteConfigFlags` of a person can hold. These are no feature flags. */
export const UserAttribute = {
  /** May become a community ambassador or leader. */
  IS_CA_CL_CANDIDATE: 'is_ca_cl_candidate',
} as const
