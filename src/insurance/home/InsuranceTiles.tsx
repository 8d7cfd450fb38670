/*
 * Shows the insurances as a grid of tiles and opens InsuranceInfo with the chosen type. Order
 * comes from INSURANCE_TYPES, icon and title from forms, and the mark from the drafts that the
 * parent has read; nothing is loaded or kept here.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { Picture } from '@/components/look/Picture'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { StatusTag } from '@/kit/record/StatusTag'
import type { Drafts } from '../enquiry/drafts'
import { forms } from '../enquiry/forms'
import { INSURANCE_TYPES } from '../records'

/** The insurances that can be asked for. A tile says so where its enquiry waits half written. */
export const InsuranceTiles = observer(function InsuranceTiles({ drafts }: { drafts: Drafts }) {
  // With three columns the six types make two rows: cargo, hull and liability, then towage, bond
  // and medical. The mark depends only on whether the drafts hold something under the type, so an
  // empty object shows none.
  return (
    <GridLayout
      data={INSURANCE_TYPES}
      numColumns={3}
      square={false}
      flat={false}
      renderItem={({ item: insuranceType }) => (
        <Touchable
          style={styles.tile}
          onPress={() => NavigationService.navigate('InsuranceInfo', { insuranceType })}
        >
          <Picture source={forms[insuranceType].icon} size={32} />
          <Text style={styles.name}>{translate(forms[insuranceType].title)}</Text>
          {drafts[insuranceType] && <StatusTag text={translate('Insurance_draft')} />}
        </Touchable>
      )}
    />
  )
})

/**
 * The least height keeps tiles with a short name and no mark from shrinking below the rest.
 */
const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    gap: AppDimens.space_6,
    minHeight: 100,
    paddingHorizontal: AppDimens.space_4,
    paddingVertical: AppDimens.space_small,
    borderWidth: 1,
    borderColor: AppColors.line,
    borderRadius: AppDimens.space_min,
  },
  name: { ...textSmallBlack, fontWeight: AppDimens.weight_600, textAlign: 'center' },
})
