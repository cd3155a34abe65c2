import add from 'ionicons/svg/add.svg?raw'
import copyOutline from 'ionicons/svg/copy-outline.svg?raw'
import shareOutline from 'ionicons/svg/share-outline.svg?raw'
import { delay } from '@/core/time/timeout'
import { Samples } from '../gallery/Samples'
import { UIIcon } from '../text/UIIcon'
import { UISpacer } from '../text/UISpacer'
import { AnswerButtons } from './AnswerButtons'
import { UIAsyncButton } from './UIAsyncButton'
import { UIButton } from './UIButton'

const COLORS = [
  'primary',
  'secondary',
  'tertiary',
  'success',
  'warning',
  'danger',
  'dark',
  'medium',
  'blue-grey',
] as const

export default function ButtonsGallery() {
  return (
    <>
      <Samples name="By rank: main, quiet, least, dangerous, not now">
        <UIButton>Join the meetup</UIButton>
        <UIButton color="light">Maybe later</UIButton>
        <UIButton fill="clear">Learn more</UIButton>
        <UIButton color="danger">Leave the club</UIButton>
        <UIButton disabled>Join the meetup</UIButton>
      </Samples>
      {(['solid', 'outline', 'clear'] as const).map((fill) => (
        <Samples key={fill} name={fill}>
          {COLORS.map((color) => (
            <UIButton key={color} color={color} fill={fill}>
              {color}
            </UIButton>
          ))}
        </Samples>
      ))}
      <Samples name="Answers to a request">
        <AnswerButtons accept={() => delay(1000)} decline={() => delay(1000)} />
      </Samples>
      <Samples name="States and sizes">
        <UIButton>no colour</UIButton>
        <UIButton disabled>disabled</UIButton>
        <UIButton size="small">small</UIButton>
        <UIButton size="large">large</UIButton>
        <UIButton>
          <UIIcon icon={shareOutline} slot="start" />
          with an icon
        </UIButton>
        <UIButton fill="outline">
          <UIIcon icon={copyOutline} size={18} />
          <UISpacer w={8} />
          icon and text
        </UIButton>
        <UIButton aria-label="Add">
          <UIIcon icon={add} />
        </UIButton>
        <UIButton discoverySize="default" discoveryShadow="default">
          web, default
        </UIButton>
        <UIButton discoverySize="large" discoveryShadow="light">
          web, large
        </UIButton>
      </Samples>
      <Samples name="Busy for two seconds">
        <UIAsyncButton onClick={() => delay(2000)}>Save</UIAsyncButton>
        <UIAsyncButton color="success" onClick={() => delay(2000)}>
          Check in
        </UIAsyncButton>
        <UIAsyncButton
          fill="outline"
          onClick={() => delay(2000)}
          uiButtonSlots={<UIIcon icon={add} slot="start" />}
        >
          Add friend
        </UIAsyncButton>
        <UIAsyncButton expand="block" style={{ width: '100%' }} onClick={() => delay(2000)}>
          As wide as its place
        </UIAsyncButton>
      </Samples>
    </>
  )
}
