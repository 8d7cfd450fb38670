import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { inARow } from '@/i18n/inARow'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { CountryRow, OptionRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { AmountRow } from '../common/AmountRow'
import { AgeRangeArray, getVesselCapacityUnitArray, layTimeUnit } from '../common/units'
import type { MakeOffer } from './MakeOffer'

interface ParticularRowsProps {
  store: MakeOffer
}

/** They help the owner, and stay in the form. */
export const ParticularRows = observer(function ParticularRows({ store }: ParticularRowsProps) {
  const { isTC, particulars, setParticulars } = store
  const names = isTC
    ? ['CH_detail_capacity', 'CH_countryBuilt', 'CH_tc_age']
    : ['CH_tc_offer_details_laytime']
  return (
    <>
      {isTC ? (
        <>
          <AmountRow
            label={translate('CH_detail_capacity')}
            placeholder={translate('CH_enter_capacity')}
            amount={particulars.capacity}
            onAmount={(capacity) => setParticulars({ capacity })}
            unit={{
              units: getVesselCapacityUnitArray(),
              unit: particulars.capacityUnit,
              onUnit: (capacityUnit) => setParticulars({ capacityUnit }),
            }}
          />
          <CountryRow
            label={translate('CH_countryBuilt')}
            placeholder={translate('CH_cartdetails_step1_selectcountr')}
            code={particulars.country}
            onCountry={(country) => setParticulars({ country })}
          />
          <OptionRow
            label={translate('CH_tc_age')}
            placeholder={translate('CH_select_age')}
            options={AgeRangeArray()}
            value={particulars.age}
            onOption={(age) => setParticulars({ age })}
          />
        </>
      ) : (
        <Spot at="layTime">
          <AmountRow
            label={translate('CH_tc_offer_details_laytime')}
            placeholder={translate('CH_tc_offer_details_laytime_holder')}
            amount={particulars.layTime}
            onAmount={(layTime) => setParticulars({ layTime })}
            unit={layTimeUnit('Hours')}
          />
        </Spot>
      )}
      <Text style={styles.note}>
        {labelled(inARow(names.map(translate)), translate('CH_particulars_in_remarks'))}
      </Text>
    </>
  )
})

const styles = StyleSheet.create({
  note: { ...textSmallGrey, paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_min },
})
