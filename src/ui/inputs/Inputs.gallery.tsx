import { useState } from 'react'
import { Samples } from '../gallery/Samples'
import { UIDatePicker } from './UIDatePicker'

export default function InputsGallery() {
  const [day, setDay] = useState('')
  const [time, setTime] = useState('2026-05-05T18:30:00')
  return (
    <Samples name="Dates and times">
      <UIDatePicker
        label="BIRTHDAY"
        isoDate={day}
        updateDate={setDay}
        format="MM/DD/YYYY"
        max={new Date().toISOString()}
        preferWheel
      />
      <UIDatePicker label="START DATE" isoDate={day} updateDate={setDay} format="ll" placeholder="" />
      <UIDatePicker
        label="TIME"
        presentation="time"
        isoDate={time}
        updateDate={setTime}
        format="LT"
        minuteValues={[0, 15, 30, 45]}
      />
      <UIDatePicker label="DISABLED" disabled isoDate={time} updateDate={setTime} format="LLL" />
    </Samples>
  )
}
