import logoApple from 'ionicons/svg/logo-apple.svg?raw'
import logoFacebook from 'ionicons/svg/logo-facebook.svg?raw'
import { classNames } from '@/ui/classNames'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { UIIcon } from '@/ui/text/UIIcon'
import styles from './AuthProviderIcon.module.css'

interface Props {
  /** "google", "facebook" or "apple". Nothing is shown for others. */
  provider: string
  /** On a button of the provider's colour, or on its own. */
  mode: 'button' | 'normal'
  className?: string
}

const GOOGLE_ARCS = [
  ['#ea4335', 'M17.9 6.6A8 8 0 0 0 4.8 8.5'],
  ['#fbbc05', 'M4.8 8.5a8 8 0 0 0 0 7'],
  ['#34a853', 'M4.8 15.5a8 8 0 0 0 12.4 2.6'],
  ['#4285f4', 'M12 12h8a8 8 0 0 1-2.8 6.1'],
] as const

/** The logo of the provider that a person signs in with. */
export function AuthProviderIcon({ provider, mode, className }: Props) {
  switch (provider) {
    case 'google':
      return (
        <SvgIcon
          width={24}
          height={24}
          viewBox="0 0 24 24"
          fill="none"
          slot="start"
          className={classNames(mode === 'button' && styles.beforeLabel, className)}
        >
          {GOOGLE_ARCS.map(([color, arc]) => (
            <path key={color} stroke={color} strokeWidth="4" d={arc} />
          ))}
        </SvgIcon>
      )
    case 'facebook':
      return (
        <UIIcon
          icon={logoFacebook}
          size={30}
          slot="start"
          className={classNames(mode === 'normal' && styles.facebook, className)}
        />
      )
    case 'apple':
      return <UIIcon icon={logoApple} size={30} slot="start" className={className} />
    default:
      return null
  }
}
