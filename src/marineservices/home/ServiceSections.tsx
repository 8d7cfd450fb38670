/*
 * Shows every section of the home store in a sheet, each with a heading and a grid of three tiles
 * to a row. The sections come from the store that the home page passes in, and so does the index
 * of the section to start at. A press closes the sheet and hands the service, together with the
 * same store, to openCategory, which picks the screen.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { GridLayout } from '@/components/display/GridLayout'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { openSheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import type { CategoryService } from '../records'
import { CategoryTile } from './CategoryTile'
import type { MarineServiceHomeStore } from './MarineServiceHomeStore'
import { openCategory } from './openCategory'

/**
 * The press is left to the caller, because only the opener of the sheet holds the function that
 * closes it.
 */
interface ServiceSectionsProps {
  home: MarineServiceHomeStore
  onPress(service: CategoryService): void
}

/** All services of the port, from the chosen category on. */
const ServiceSections = observer(function ServiceSections({ home, onPress }: ServiceSectionsProps) {
  const scroll = useRef<ScrollView>(null)
  return (
    <ScrollView ref={scroll} contentContainerStyle={styles.page}>
      {home.sections.map(({ id, name, services }, index) => (
        <View
          key={id}
          style={styles.section}
          onLayout={({ nativeEvent }) => {
            // A position is known only after layout, so the chosen section scrolls to itself once
            // it has been measured. The space taken off keeps a gap above the heading: the first
            // section lies at y = space because of the page padding, and so scrolls to 0. Without
            // animation the sheet seems to open at the right place.
            if (index === home.sectionIndex)
              scroll.current?.scrollTo({ y: nativeEvent.layout.y - AppDimens.space, animated: false })
          }}
        >
          <Text accessibilityRole="header" style={cardTitle}>
            {name}
          </Text>
          <GridLayout
            flat={false}
            square={false}
            numColumns={3}
            spacing={AppDimens.space_small}
            data={services}
            renderItem={({ item }) => (
              <CategoryTile name={item.name} picture={item.appIcon} onPress={() => onPress(item)} />
            )}
          />
        </View>
      ))}
    </ScrollView>
  )
})

export function openServiceSections(home: MarineServiceHomeStore) {
  openSheet(
    (close) => (
      <ServiceSections
        home={home}
        onPress={(service) => {
          // Closing comes before navigating, so that the sheet is not left over the screen that
          // opens.
          close()
          openCategory(service, home)
        }}
      />
    ),
    { title: translate('MS_header_title'), top: AppDimens.MySize(120) },
  )
}

const styles = StyleSheet.create({
  page: { gap: AppDimens.space_huge, padding: AppDimens.space },
  section: { gap: AppDimens.space_small },
})
