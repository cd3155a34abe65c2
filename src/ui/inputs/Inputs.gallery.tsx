import chevronDown from 'ionicons/svg/chevron-down.svg?raw'
import { useState } from 'react'
import { useSearch } from '@/core/graphql/useSearch'
import { MRL_LOGO_IMAGE } from '@/core/tables/logoImages'
import { delay } from '@/core/time/timeout'
import { UIButton } from '../buttons/UIButton'
import { ContentHint } from '../content-rules/ContentHint'
import { Samples } from '../gallery/Samples'
import { UIImage } from '../images/UIImage'
import { UIText } from '../text/UIText'
import { FieldButton } from './FieldButton'
import styles from './Inputs.gallery.module.css'
import { LabelledCheckbox } from './LabelledCheckbox'
import { LabelledToggle } from './LabelledToggle'
import { SearchForm } from './SearchForm'
import { ToggleGroup } from './ToggleGroup'
import { UICheckbox } from './UICheckbox'
import { UIDatePicker } from './UIDatePicker'
import { UISearchInput } from './UISearchInput'
import { UITextArea } from './UITextArea'
import { UITextInput } from './UITextInput'
import { useSearchForm } from './useSearchForm'

export default function InputsGallery() {
  const [day, setDay] = useState('')
  const [time, setTime] = useState('2026-05-05T18:30:00')
  const [isTicked, setIsTicked] = useState(false)
  const [circle, setCircle] = useState('friends')
  const form = useSearchForm()
  const search = useSearch({
    find: (text) => delay(1000).then(() => [`${text} Park`, `${text} Square`]),
    report: console.error,
  })
  return (
    <>
      <Samples name="Texts">
        <div className={styles.wide}>
          <UITextInput label="DISPLAY NAME" placeholder="Ada" maxlength={12} />
        </div>
        <div className={styles.wide}>
          <UITextInput
            label="With a button"
            labelColor="dark"
            value="A name that is longer than its field"
            endAdornment={
              <UIButton color="blue-grey" size="small">
                Reset
              </UIButton>
            }
          />
        </div>
        <UITextInput className={styles.wide} value="Disabled" disabled />
      </Samples>
      <Samples name="Text of several lines">
        <div className={styles.wide}>
          <UITextArea label="Description" placeholder="What is it about?" rows={3} maxlength={1000} />
        </div>
        <div className={styles.wide}>
          <UITextArea label="Grows with its text" value={'First line\nSecond line'} rows={1} autoGrow />
        </div>
      </Samples>
      <Samples name="A search that takes a second">
        <div className={styles.wide}>
          <UISearchInput search={search} />
        </div>
        <UIText>{search.found.join(', ')}</UIText>
      </Samples>
      <Samples name="A search that waits for its button">
        <SearchForm form={form} minLength={3} tooltip="At least 3 letters" className={styles.wide} />
      </Samples>
      <Samples name="Choices">
        <UICheckbox aria-label="Ticked" checked />
        <UICheckbox aria-label="White" color="white" />
        <UICheckbox aria-label="White and ticked" color="white" checked />
        <UICheckbox aria-label="Disabled" disabled checked />
        <UICheckbox aria-label="Controlled, its owner does nothing" isControlled />
        <LabelledCheckbox label="Don’t show again" checked={isTicked} onChange={setIsTicked} />
        <LabelledToggle className={styles.wide} label="Show me on the map" color="success" checked />
        <LabelledToggle
          className={styles.wide}
          label="A setting whose text is so long that it needs a second line beside its switch"
          color="success"
        />
        <LabelledToggle className={styles.wide} label="Disabled" disabled />
      </Samples>
      <Samples name="A setting">
        <div className={styles.wide}>
          <ToggleGroup
            label="Somebody lights a flare near me"
            toggleable
            value={circle}
            disabledValue="none"
            options={[
              { name: 'My friends only', value: 'friends' },
              { name: 'Anyone', value: 'anyone' },
            ]}
            onOptionChanged={setCircle}
          />
        </div>
      </Samples>
      <Samples name="Chosen on another page">
        <div className={styles.wide}>
          <FieldButton label="HOME BASE" text={undefined} placeholder="Enter a location" onClick={() => {}} />
        </div>
        <div className={styles.wide}>
          <FieldButton
            label="HOME BASE"
            text="The old crane"
            details={['Harbour street 4', '51.506300, -0.129500']}
            onClick={() => {}}
          />
          <ContentHint text="PLEASE_MAKE_SURE_LOCATION_COMPLIES" />
        </div>
        <div className={styles.wide}>
          <FieldButton
            label="GAME"
            text="Morletta"
            start={<UIImage src={MRL_LOGO_IMAGE} width={24} height={24} />}
            icon={chevronDown}
            onClick={() => {}}
          />
        </div>
      </Samples>
      <Samples name="Dates and times">
        <UIDatePicker
          label="BIRTHDAY"
          isoDate={day}
          updateDate={setDay}
          format="numericDate"
          max={new Date().toISOString()}
          preferWheel
        />
        <UIDatePicker label="START DATE" isoDate={day} updateDate={setDay} format="date" placeholder="" />
        <UIDatePicker
          label="TIME"
          presentation="time"
          isoDate={time}
          updateDate={setTime}
          format="time"
          minuteValues={[0, 15, 30, 45]}
        />
        <UIDatePicker label="DISABLED" disabled isoDate={time} updateDate={setTime} format="dateAndTime" />
      </Samples>
    </>
  )
}
