import { Samples } from '../gallery/Samples'
import { UIText } from '../text/UIText'
import { UILink } from './UILink'

const ADDRESSES = [
  '/gallery',
  'example.com',
  'https://example.com/path',
  '//example.com',
  'javascript:alert(1)',
]

export default function LinksGallery() {
  return (
    <Samples name="Pages of the app, outside addresses, and one that is no link">
      {ADDRESSES.map((href) => (
        <UILink key={href} href={href}>
          <UIText color="primary" weight="medium">
            {href}
          </UIText>
        </UILink>
      ))}
    </Samples>
  )
}
