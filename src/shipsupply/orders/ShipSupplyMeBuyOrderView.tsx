/*
 * Draws a row of icons for the stages an order goes through, each with a badge for the number of
 * orders there, and a button for the whole list. Stages, titles and counter names come from
 * SupplyOrderTab, and ICONS adds the pictures. The view neither loads counts nor navigates: counts
 * come in as a prop, and each press is passed to onOpen with its tab.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'
import { BadgeIcon } from '@/components/media/BadgeIcon'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { type OrderTab, SupplyOrderTab } from './orderStatus'
import type { OrderCount } from './records'

/**
 * Partial by design: a tab without a picture gets no entry in the row. APP_ALL is such a tab and
 * is reached through the button in the head instead. The functions are called once, when the
 * module loads.
 */
const ICONS: { [Tab in OrderTab]?: PictureSource } = {
  WAIT_FOR_SHIPMENT: images.me.img_unpaid(),
  PAID_PENDING_CONFIRM: images.me.img_confirming_payment(),
  DELIVERING: images.me.img_to_be_delivered(),
  APP_COMPLETED: images.me.img_completed(),
}

interface BuyOrderProps {
  /** Of a guest there are none. */
  counts?: OrderCount
  /**
   * Called with the tab of the pressed icon, or with APP_ALL from the button in the head.
   */
  onOpen(tab: OrderTab): void
}

/** How many orders are how far, and the way to each. */
export const ShipSupplyMeBuyOrderView = observer(function ShipSupplyMeBuyOrderView({
  counts,
  onOpen,
}: BuyOrderProps) {
  return (
    <Section
      title={translate('lang_Buy_Orders')}
      end={
        <TextButton
          buttonText={translate('SS_order_list_all')}
          color={AppColors.baseColor}
          onPress={() => onOpen('APP_ALL')}
        />
      }
    >
      <View style={styles.entries}>
        {SupplyOrderTab.map(({ tab, title, counter }) => {
          // What is completed waits for nobody.
          const count = tab === 'APP_COMPLETED' ? 0 : (counts?.[counter]?.count ?? 0)
          // Counts are looked up by counter, not by tab, since the two can differ: APP_COMPLETED
          // is counted as COMPLETED. Missing counts give 0, which hides the badge and leaves the
          // number out of the spoken label. With 3 unpaid orders the badge shows 3 and the label
          // ends in 3.
          const icon = ICONS[tab]
          return (
            icon && (
              <Touchable
                key={tab}
                accessibilityLabel={`${translate(title)} ${count || ''}`.trim()}
                style={styles.entry}
                onPress={() => onOpen(tab)}
              >
                <BadgeIcon
                  icon={icon}
                  iconStyle={styles.icon}
                  showBadge={count > 0}
                  badgeValue={count}
                  style={styles.picture}
                />
                <Text numberOfLines={2} style={styles.title}>
                  {translate(title)}
                </Text>
              </Touchable>
            )
          )
        })}
      </View>
    </Section>
  )
})

/**
 * Every entry has flex 1, so the icons share the width equally however long their titles are.
 */
const styles = StyleSheet.create({
  entries: {
    flexDirection: 'row',
    paddingHorizontal: AppDimens.space_min,
    paddingBottom: AppDimens.space_small,
  },
  entry: {
    flex: 1,
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 64,
    paddingTop: AppDimens.space_min,
  },
  picture: { alignSelf: 'center' },
  icon: { width: 28, height: 28 },
  title: { ...textSmallBlack, textAlign: 'center' },
})
