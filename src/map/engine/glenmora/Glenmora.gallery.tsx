import { Samples } from '@/ui/gallery/Samples'

export default function GlenmoraGallery() {
  return (
    <Samples name="As another site has it in its page">
      <iframe
        title="Another site"
        src="/other-site"
        loading="lazy"
        style={{ width: '100%', height: 600, border: 0 }}
      />
    </Samples>
  )
}
