import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '@/i18n/translate'
import { NarrowingChips } from '@/kit/lists/NarrowingChips'
import type { OptionFilter } from './OptionFilter'
import { OptionFilterSheet } from './OptionFilterSheet'

interface OptionFilterBarProps<Id extends string> {
  filter: OptionFilter<Id>
  /** Also by a press beside the open sheet. */
  appliesBeside?: boolean
  /** Before the groups. */
  children?: ReactNode
}

/** Above a list: its filter, a group at a time. */
export const OptionFilterBar = observer(function OptionFilterBar<Id extends string>({
  filter,
  appliesBeside,
  children,
}: OptionFilterBarProps<Id>) {
  return (
    <>
      <NarrowingChips
        chips={filter.groups.map((group) => ({
          id: group.id,
          title: translate(group.title),
          value: filter.namesOf(group),
          onPress: () => filter.open(group.id),
        }))}
      >
        {children}
      </NarrowingChips>
      <OptionFilterSheet filter={filter} appliesBeside={appliesBeside} />
    </>
  )
}) as <Id extends string>(props: OptionFilterBarProps<Id>) => ReactNode
