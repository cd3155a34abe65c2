import { xor } from 'es-toolkit'
import type { ReactNode } from 'react'
import { FilterMenuSection } from './FilterMenuSection'
import { FilterToggleChip } from './FilterToggleChip'

interface Props<Value extends string | number> {
  sectionTitle: string
  options: readonly (readonly [Value, label: ReactNode])[]
  chosen: readonly Value[]
  onChange: (chosen: readonly Value[]) => void
}

/** A group of buttons, of which any number can be selected. */
export const FilterToggleChips = <Value extends string | number>({
  sectionTitle,
  options,
  chosen,
  onChange,
}: Props<Value>) => (
  <FilterMenuSection sectionTitle={sectionTitle}>
    {options.map(([value, label]) => (
      <FilterToggleChip
        key={value}
        toggled={chosen.includes(value)}
        onClick={() => onChange(xor(chosen, [value]))}
      >
        {label}
      </FilterToggleChip>
    ))}
  </FilterMenuSection>
)
