import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { NumberBox } from '@/components/inputs/NumberBox'
import { TextBox } from '@/components/inputs/TextBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { LineRows } from '@/kit/form/LineRows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { ServiceFee } from '../records'
import type { ManningQuotation } from './ManningQuotation'

const NO_AMOUNT = '0.00'
const LONGEST_AMOUNT = 9

/** What an agency takes: every month, and once. */
export const ServiceFees = observer(function ServiceFees({ quotation }: { quotation: ManningQuotation }) {
  return (
    <Section title={translate('Crew_Manning_Service_Fee')}>
      <Spot at="monthlyFee">
        <FieldRow
          layout="beside"
          labelWidth="auto"
          required
          label={translate('Crew_Manning_Manning_Fee')}
          before={<Text style={textNormalGrey}>{translate('lang_USD')}</Text>}
          value={quotation.monthlyFee}
          placeholder={NO_AMOUNT}
          input={{
            decimals: 2,
            maxLength: LONGEST_AMOUNT,
            value: quotation.monthlyFee,
            onChangeText: quotation.setMonthlyFee,
          }}
          valueStyle={styles.right}
        />
      </Spot>
      <Spot at="fees">
        <LineRows
          lines={quotation.fees}
          addText={translate('Crew_Manning_Add_One_time_Fee')}
          onAdd={quotation.canAddFee ? quotation.addFee : undefined}
        >
          {(fee, index) => <FeeRow fee={fee} place={index + 1} quotation={quotation} />}
        </LineRows>
      </Spot>
    </Section>
  )
})

interface FeeRowProps {
  fee: ServiceFee
  place: number
  quotation: ManningQuotation
}

const FeeRow = observer(function FeeRow({ fee, place, quotation }: FeeRowProps) {
  const [name, amount] = [translate('lang_name'), translate('lang_Amount')]
  return (
    <View style={styles.fee}>
      <ImageButton
        icon={images.icon.delete}
        accessibilityLabel={`${translate('lang_delete')} ${fee.serviceFeeName || place}`}
        onPress={() => quotation.removeFee(fee)}
      />
      <TextBox
        accessibilityLabel={`${name} ${place}`}
        placeholder={name}
        maxLength={30}
        value={fee.serviceFeeName}
        onChangeText={(serviceFeeName) => quotation.setFee(fee, { serviceFeeName })}
        style={[styles.box, styles.name]}
      />
      <Text style={textNormalGrey}>{translate('lang_USD')}</Text>
      <NumberBox
        accessibilityLabel={`${amount} ${place}`}
        placeholder={NO_AMOUNT}
        maxLength={LONGEST_AMOUNT}
        value={String(fee.serviceFeeSalary)}
        onChangeText={(serviceFeeSalary) => quotation.setFee(fee, { serviceFeeSalary })}
        style={[styles.box, styles.right]}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  fee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 56,
    paddingHorizontal: AppDimens.margin,
  },
  box: {
    ...textNormalBlack,
    flex: 2,
    minWidth: 0,
    minHeight: 40,
    paddingHorizontal: AppDimens.space_min,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
  },
  name: { flex: 3 },
  right: { textAlign: 'right' },
})
