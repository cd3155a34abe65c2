import { QueryKeys } from '../navigation/routes/QueryKeys'
import type { Navigate } from '../navigation/useNavigate'
import { withoutKeys } from '../url/withoutKeys'
import type { SearchParam, UtmSource } from './UtmSourceContext'

const UTM_PARAMS = ['utmSource', 'utmMedium', 'utmCampaign', 'utmContent'] as const
const PARAMS = [...UTM_PARAMS, 'entryPoint'] as const

type Param = (typeof PARAMS)[number]

export function createUtmSource(navigate: Navigate): UtmSource {
  const known: Partial<Record<Param, string>> = {}
  const toSearchParams = (params: readonly Param[]): SearchParam[] =>
    params.flatMap((param) => (known[param] ? [[QueryKeys.root[param], known[param]]] : []))

  return {
    handleUtmParameters(search) {
      const query = new URLSearchParams(search)
      for (const param of PARAMS) {
        const value = query.get(QueryKeys.root[param])
        if (value) known[param] = value
      }
      const keys = PARAMS.map((param) => QueryKeys.root[param])
      navigate({ search: withoutKeys(search, ...keys) }, { replace: true })
    },
    getUtmSource: () => known.utmSource,
    getUtmMedium: () => known.utmMedium,
    getUtmContent: () => known.utmContent,
    getUtmCampaign: () => known.utmCampaign,
    getEntryPointParam: () => known.entryPoint,
    getUtmParams() {
      const { entryPoint: _, ...params } = known
      return Object.keys(params).length > 0 ? params : null
    },
    getUtmSearchParams: () => toSearchParams(UTM_PARAMS),
    getAllMarketingSearchParams: () => toSearchParams(PARAMS),
  }
}
