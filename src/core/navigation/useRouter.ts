import { type Location, type Params, useLocation, useParams } from 'react-router'
import { type Navigate, useNavigate } from './useNavigate'

export interface Router {
  location: Location
  params: Readonly<Params>
  navigate: Navigate
}

/** Where the app is and how to go elsewhere. Who only wants to go elsewhere takes `useNavigate`. */
export const useRouter = (): Router => ({
  location: useLocation(),
  params: useParams(),
  navigate: useNavigate(),
})
