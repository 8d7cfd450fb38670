/*
 * Shows the services of one category as a paged grid, with a column of groups on the left if the
 * category has children. The list store holds the selected group and the pages; a press on a group
 * changes both, and the observer redraws. Opening and a change of port go through the store's
 * load, which empties the list first when the port differs from the one before.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import type { CategoryService } from '../records'
import { onServicePort } from '../service/servicePort'
import { MarineServiceListStore } from './MarineServiceListStore'
import { NoServices } from './NoServices'
import { serviceGrid } from './serviceGrid'

/**
 * Width of the group column, which the grid is also told about so that it can reckon with the
 * narrower space.
 */
const GROUPS = 100

/** The services of a category at the service port, beside its groups where it has any. */
export const ServiceListView = observer(function ServiceListView({
  category,
}: {
  category: CategoryService
}) {
  const groups = category.children ?? []
  // Made once per mount, with the group ids in the order of the column. The store selects by
  // index, so the two orders must match: a press on the third group passes 2 and lists the
  // services of the third id. Another category needs a new mount to get its own store.
  const [list] = useState(
    () =>
      new MarineServiceListStore(
        category.id,
        groups.map(({ id }) => id),
      ),
  )
  useRefresh(list.load, onOpen, onServicePort)
  // Without groups the grid has the full width, and an empty list also recommends services; beside
  // groups only the message and button show.
  const hasGroups = groups.length > 0
  return (
    <View style={styles.page}>
      {hasGroups && (
        <ScrollView style={styles.groups} accessibilityRole="tablist">
          {groups.map(({ id, name }, index) => {
            // The store starts at index 0, so the first group is marked from the beginning.
            const isShown = index === list.thirdSelected
            return (
              <Touchable
                key={id}
                accessibilityRole="tab"
                aria-selected={isShown}
                style={[styles.group, isShown && styles.shownGroup]}
                onPress={() => list.select(index)}
              >
                <Text style={[styles.name, isShown && styles.shownName]}>{name}</Text>
              </Touchable>
            )
          })}
        </ScrollView>
      )}
      <View style={styles.list}>
        <PagesList
          {...serviceGrid({ beside: hasGroups ? GROUPS : 0 })}
          pages={list.services}
          ListEmptyComponent={<NoServices hasRecommended={!hasGroups} />}
        />
      </View>
    </View>
  )
})

/**
 * An unselected group has a transparent border of the same width as the coloured one, so its name
 * does not shift when it is chosen. The column must not grow, which leaves the remaining width to
 * the list.
 */
const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row' },
  groups: { flexGrow: 0, width: GROUPS },
  group: {
    justifyContent: 'center',
    minHeight: 56,
    padding: AppDimens.space_min,
    borderLeftWidth: 3,
    borderLeftColor: AppColors.transparent,
  },
  shownGroup: { borderLeftColor: AppColors.baseColor, backgroundColor: AppColors.white },
  name: textSmallBlack,
  shownName: { fontWeight: AppDimens.weight_600, color: AppColors.baseColor },
  list: { flex: 1 },
})
