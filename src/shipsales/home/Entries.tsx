/*
 * Shows three buttons side by side that lead to buying a ship, selling one and ordering a new one.
 * One constant table gives each button its title, its icon, the name it is counted by and its
 * route. A press counts the tap and then navigates.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { IconTextButton } from '@/components/buttons/IconTextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { countTap } from './countTap'

const { snp } = images

/**
 * With "as const" the taps stay literal types, so a name that is missing from the union in
 * countTap does not compile.
 */
const ENTRIES = [
  { title: 'SP_buy_a_ship', icon: snp.icon_buy_ship, tap: 'BuyShips', route: 'VesselOnSale' },
  { title: 'SP_sell_a_ship', icon: snp.icon_sell_ships, tap: 'SellShips', route: 'SellShips' },
  { title: 'SP_new_building', icon: snp.icon_new_ship, tap: 'NewBuilding', route: 'NewBuildingEnquiry' },
] as const

/** The ways into the business. */
export const Entries = observer(function Entries() {
  return (
    <View style={styles.entries}>
      {ENTRIES.map(({ title, icon, tap, route }) => (
        <IconTextButton
          key={title}
          text={translate(title)}
          icon={icon}
          textFirst={false}
          textStyle={styles.title}
          iconStyle={styles.icon}
          style={styles.entry}
          onPress={() => {
            countTap(tap)
            // No params go along, so VesselOnSale opens without a chosen type here, while the
            // tiles of VesselTypes hand it one.
            NavigationService.navigate(route)
          }}
        />
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  entries: {
    flexDirection: 'row',
    paddingVertical: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  entry: { flex: 1, flexDirection: 'column', justifyContent: 'flex-start' },
  title: textSmallBlack,
  icon: { width: 36, height: 36 },
})
