/*
 * Shows the sections of one list's filter, with buttons to clear and to confirm. Choices gather in
 * a ListFilter that belongs to this screen, and reach the list's stored selection on confirming.
 * Going back without that leaves the list as it was, even after clearing.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Tabs } from '@/components/display/Tabs'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { FilterField } from './FilterField'
import { type FilterParams, ListFilter } from './ListFilter'

/** Narrows the home list that it was opened from. */
export default observer(function FilterScreen({ navigation, route }: ScreenProps<FilterParams>) {
  // Built once for the life of the screen, so a redraw keeps what is chosen; later changes to the
  // route's params are not picked up.
  const [filter] = useState(() => new ListFilter(route.params))
  useRefresh(filter.load, onOpen)
  // The selection is stored, and the list marked for reloading, before the screen closes.
  const confirm = () => {
    filter.confirm()
    navigation.goBack()
  }
  // The index of the store tab is itself the value of isHarborly, 0 for all and 1 for the store,
  // so the order of the labels matters. Sections are keyed by their titles, which must therefore
  // differ.
  return (
    <RecordPage
      title={translate('lang_filter')}
      navigation={navigation}
      store={filter.loaded}
      foot={
        <ActionBar
          actions={[
            { title: translate('ClearAll'), onPress: filter.clear },
            { title: translate('lang_Confirm'), onPress: confirm },
          ]}
        />
      }
    >
      {() => (
        <>
          {filter.hasStore && (
            <Section>
              <Tabs
                look="stacked"
                labels={[translate('lang_All'), translate('lane_Store')]}
                selected={filter.isHarborly}
                onSelect={filter.showStore}
              />
            </Section>
          )}
          {filter.sections.map((section) => (
            <Section key={section.displayTitle} title={section.displayTitle} padded>
              <FilterField filter={filter} section={section} />
            </Section>
          ))}
        </>
      )}
    </RecordPage>
  )
})
