import type { ComponentType } from 'react'
import { Samples } from '../gallery/Samples'
import { UIText } from '../text/UIText'
import type { IconProps } from './SvgIcon'

const FILES = import.meta.glob<Record<string, ComponentType<IconProps>>>('./*Icon.tsx', { eager: true })

const ICONS = Object.values(FILES)
  .flatMap((file) => Object.entries(file))
  .filter(([name]) => name !== 'SvgIcon')

const BADGE_COLORS = {
  '--color-outside': 'var(--color-primary)',
  '--color-inside': 'var(--color-white)',
  '--stroke-width': '2px',
}

export default function IconsGallery() {
  return (
    <Samples name="In their own sizes">
      {ICONS.map(([name, Icon]) => (
        <figure key={name} style={{ margin: 0, minWidth: 130, textAlign: 'center', ...BADGE_COLORS }}>
          <Icon />
          <figcaption>
            <UIText variant="caption" color="medium">
              {name}
            </UIText>
          </figcaption>
        </figure>
      ))}
    </Samples>
  )
}
