/*
 * Shows a titled grid of cards that lead to services going with the business on screen. The
 * business code selects the entries, and the grid lays them out two to a row without scrolling by
 * itself. A press logs where the card stood and which route it has, then opens that route.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack } from '@/components/look/CommonStyles'
import { Picture } from '@/components/look/Picture'
import { logSelectItemEvent } from '@/core/analytics/analytics'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { GridLayout } from './GridLayout'
import { recommendedWith } from './recommendations'

export interface RecommendedServicesProps {
  /** The code of the business on screen. */
  showBuTypeData: string
  // Where the cards stand, for the analytics.
  biType?: string
  subModule?: string
  entranceData?: string
}

/** What else the user may need, at the foot of a screen. */
export const RecommendedServices = observer(function RecommendedServices({
  showBuTypeData,
  ...place
}: RecommendedServicesProps) {
  // Called while the observer renders, so a change in any observable it reads draws the cards
  // anew.
  const services = recommendedWith(showBuTypeData)
  // Without entries the heading goes, too.
  if (services.length === 0) return null
  return (
    <View style={styles.services}>
      <Text accessibilityRole="header" style={cardTitle}>
        {translate('lang_Recommended')}
      </Text>
      <GridLayout
        flat={false}
        square={false}
        numColumns={2}
        data={services}
        renderItem={({ item: { title, icon, route, params } }) => (
          <Touchable
            style={styles.card}
            onPress={() => {
              // Not awaited, so navigation does not wait for the analytics. `place` is every prop
              // except the business code, so a prop added to this component is logged as well.
              void logSelectItemEvent({ ...place, route })
              NavigationService.openByName(route, params)
            }}
          >
            {icon && <Picture source={icon} size={24} />}
            <Text style={styles.title}>{title}</Text>
          </Touchable>
        )}
      />
    </View>
  )
})

/**
 * 56 is only the least height: a title that wraps beside its icon makes the card higher.
 */
const styles = StyleSheet.create({
  services: { gap: AppDimens.space_min },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 56,
    padding: AppDimens.space_small,
    borderRadius: MySize(8),
    backgroundColor: AppColors.lightBlue,
  },
  title: { ...textNormalBlack, flex: 1 },
})
