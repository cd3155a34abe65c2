import { type Location, type Params, useLocation, useParams } from 'react-router'
import { type Navigate, useNavigate } from './useNavigate'

export interface Router {
  location: Location
  params: Readonly<Params>
  navigate: Navigate
}

/** The present address, and the function to go elsewhere. If you only want to go elsewhere, take `useNavigate`. */
export const useRouter = (): Router => ({
  location: useLocation(),
  params: useParams(),
  navigate: useNavigate(),
})
