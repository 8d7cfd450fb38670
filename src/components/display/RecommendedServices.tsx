import { observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { logSelectItemEvent } from '@/core/analytics/analytics'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { GridLayout } from './GridLayout'

export interface Recommendation {
  title: string
  icon?: PictureSource
  route: RouteLink
}

type Recommend = (business: string) => Recommendation[]

const recommend = observable.box<Recommend>(() => [], { deep: false })

/** Whoever knows all businesses says here what goes with each of them. */
export const setRecommendations = (next: Recommend) => runInAction(() => recommend.set(next))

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
  const services = recommend.get()(showBuTypeData)
  if (services.length === 0) return null
  return (
    <GridLayout
      flat={false}
      square={false}
      numColumns={2}
      data={services}
      style={styles.grid}
      renderItem={({ item }) => (
        <Touchable
          style={styles.card}
          onPress={() => {
            void logSelectItemEvent({ ...place, route: item.route[0] })
            NavigationService.open(item.route)
          }}
        >
          {item.icon && <Picture source={item.icon} size={24} />}
          <Text style={styles.title}>{item.title}</Text>
        </Touchable>
      )}
    />
  )
})

const styles = StyleSheet.create({
  grid: { padding: AppDimens.space_small },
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
