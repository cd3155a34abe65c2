import type { ComponentProps } from 'react'
import { MAP_AND_PIN_IMAGE } from '../images/staticImages'
import { UIImage } from '../images/UIImage'
import styles from './LocationRequest.module.css'
import { PermissionRequest } from './PermissionRequest'

/** Explains what the location is used for. Without steps, it has more space around its buttons than other requests. */
export function LocationRequest(request: Omit<ComponentProps<typeof PermissionRequest>, 'picture'>) {
  return (
    <div className={request.steps?.length ? undefined : styles.roomy}>
      <PermissionRequest
        {...request}
        picture={<UIImage src={MAP_AND_PIN_IMAGE} className={styles.picture} />}
      />
    </div>
  )
}
