import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { useEvent } from '@/common/useEvent'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { ButtonTopNote } from '../display/NoteBar'
import { Tabs } from '../display/Tabs'

type TabCallback = (index: number) => void

export interface CountTabBarProps {
  // The tab view gives these three.
  tabs: readonly unknown[]
  activeTab?: number
  goToPage?: TabCallback
  /** Names; those with a "_" are keys of texts. */
  tabsName: readonly string[]
  /** Where one is missing, the tab shows 0. */
  countArray?: readonly (number | string | undefined)[]
  /** A tab whose entry is above 0 has a red dot. */
  remindList?: readonly number[]
  /** A note under the tabs, until it is closed. */
  noteText?: string
  goPage?: TabCallback
  pageIndex?: TabCallback
  pageToIndex?: TabCallback
  /** Only a press is reported, not a page that was swiped to. */
  disableReceivePropsPageIndex?: boolean
}

export const CountTabBar = observer(function CountTabBar(props: CountTabBarProps) {
  const { tabs, activeTab = 0, tabsName, noteText } = props
  const [selected, select] = useState(0)
  const [isNoteShown, showNote] = useState(true)

  const follow = useEvent((index: number) => {
    if (index === selected) return
    select(index)
    if (props.disableReceivePropsPageIndex) return
    props.pageToIndex?.(index)
    props.pageIndex?.(index)
  })
  useEffect(() => follow(activeTab), [activeTab])

  return (
    <View style={{ backgroundColor: AppColors.white }}>
      <Tabs
        look="stacked"
        labels={tabs.map((_, index) => {
          const name = tabsName[index] ?? ''
          return name.includes('_') ? translate(name) : name
        })}
        counts={tabs.map((_, index) => props.countArray?.[index] ?? 0)}
        marked={props.remindList?.map((count) => count > 0)}
        selected={selected}
        onSelect={(index) => {
          select(index)
          for (const report of [props.goToPage, props.goPage, props.pageIndex, props.pageToIndex])
            report?.(index)
        }}
      />
      {noteText ? (
        <ButtonTopNote
          text={noteText}
          noteShow={isNoteShown}
          onPress={() => showNote(false)}
          style={{ marginTop: MySize(10), borderRadius: 7 }}
        />
      ) : null}
    </View>
  )
})
