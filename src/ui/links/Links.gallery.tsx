import { Samples } from '../gallery/Samples'
import { UIText } from '../text/UIText'
import { ExternalLinkConfirmationProvider } from './ExternalLinkConfirmationProvider'
import { TextLink } from './TextLink'
import { UILink } from './UILink'

const ADDRESSES = [
  '/gallery',
  'example.com',
  'https://example.com/path',
  '//example.com',
  'javascript:alert(1)',
]

const LONG_ADDRESS = `https://example.com/${'a-very-long-way-to-the-fountain-'.repeat(5)}?from=gallery`

const Address = ({ children }: { children: string }) => (
  <UIText color="primary" weight="medium">
    {children}
  </UIText>
)

export default function LinksGallery() {
  return (
    <ExternalLinkConfirmationProvider>
      <Samples name="Pages of the app, outside addresses, and one that is no link">
        {ADDRESSES.map((href) => (
          <UILink key={href} href={href}>
            <Address>{href}</Address>
          </UILink>
        ))}
      </Samples>
      <Samples name="Within a sentence">
        <UIText>
          Everybody has read the <TextLink href="/gallery">guidelines</TextLink>.
        </UIText>
      </Samples>
      <Samples name="Confirmed first">
        {['example.com', LONG_ADDRESS].map((href) => (
          <UILink key={href} href={href} externalLinkShowsConfirmation>
            <Address>{href}</Address>
          </UILink>
        ))}
      </Samples>
    </ExternalLinkConfirmationProvider>
  )
}
