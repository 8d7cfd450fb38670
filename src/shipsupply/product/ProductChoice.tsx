/*
 * Shows where the product goes and what is chosen of it, and lets the user change either. All of
 * it is read from the product's store, whose methods do the work when a row is pressed; as an
 * observer it is then drawn again. The offer of another port and the line of choices each appear
 * only when the store has something for them.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { Touchable } from '@/components/buttons/Touchable'
import { Divider } from '@/components/display/Divider'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { DeliveryPortRow } from './DeliveryPortRow'
import type { ProductDetailStore } from './ProductDetailStore'
import { uomOf } from './ShipSupplyProductSpecStore'

/** Where it is delivered, and what is chosen of it. */
export const ProductChoice = observer(function ProductChoice({ store }: { store: ProductDetailStore }) {
  // The store gives a nearestPort only while the product is not sold at the current port, so the
  // button goes once delivery there is possible.
  const { spec, nearestPort, categoryId } = store
  // With no row there is nothing to choose from, and the divider goes together with the line.
  const { selectPriceObj: row, qty } = spec
  // Specs "Red" and "5 L" with a quantity of 2 and the unit "PC" read "Red · 5 L · 2 PC". The trim
  // drops the space left over where the unit is empty.
  return (
    <Section>
      <DeliveryPortRow store={spec} categoryId={categoryId} />
      {nearestPort && (
        <TextButton
          buttonText={translate('SS_deliver_at').replace('{0}', nearestPort.portName)}
          color={AppColors.baseColor}
          fontSize={AppDimens.font_size_normal}
          textAlign="left"
          style={styles.other}
          onPress={() => void store.deliverAtNearest()}
        />
      )}
      {row && (
        <>
          <Divider height={AppDimens.line} />
          <Touchable style={styles.row} onPress={() => void store.chooseSpec()}>
            <Text style={textNormalGrey}>{translate('SS_Selected')}</Text>
            <View style={styles.chosen}>
              <Text numberOfLines={2} style={styles.text}>
                {[...row.specs.map(({ itemName }) => itemName), `${qty} ${uomOf(row)}`.trim()].join(' · ')}
              </Text>
              <Picture source={images.details.next} size={20} />
            </View>
          </Touchable>
        </>
      )}
    </Section>
  )
})

/**
 * The chosen text may shrink and take two lines, so long specs do not push out the label or the
 * arrow.
 */
const styles = StyleSheet.create({
  other: { minHeight: 44, justifyContent: 'center', paddingHorizontal: AppDimens.margin },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_small,
    minHeight: 48,
    paddingHorizontal: AppDimens.margin,
  },
  chosen: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  text: { ...textNormalBlack, flexShrink: 1, textAlign: 'right' },
})
