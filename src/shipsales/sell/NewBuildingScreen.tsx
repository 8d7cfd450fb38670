import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { TermsStore } from '@/account'
import { FieldRow, type FieldRowProps } from '@/components/inputs/FieldRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { inARow } from '@/i18n/inARow'
import { translate } from '@/i18n/translate'
import { OptionRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { nameIn, optionsOf } from '../market/filterNames'
import { capacities, shipBuilders, vesselTypes } from '../market/filters'
import { chooseBuilders } from './chooseBuilders'
import { NewBuidingStore } from './NewBuidingStore'
import { DeliveryFields, OfferFoot, PriceFields, SellerFields } from './OfferFields'
import { isClosed } from './postingForm'

const TypedRow = observer(function TypedRow({ input, ...row }: FieldRowProps) {
  return (
    <FieldRow
      layout="above"
      frame="line"
      required
      placeholder={translate('lang_Please_enter')}
      input={{ maxLength: 100, ...input }}
      {...row}
    />
  )
})

/** Offers vessels that are still to be built. */
export default observer(function NewBuildingScreen({
  navigation,
  route: { params },
}: ScreenProps<{ id?: string } | undefined>) {
  const sale = useWritten(() => new NewBuidingStore(params?.id))
  const [terms] = useState(() => new TermsStore(true))
  const { offer, extraCapacityUnit: unit } = sale
  useRefresh(sale.load, onOpen)

  const pickBuilders = async () => {
    const codes = await chooseBuilders(sale.builders)
    if (codes) sale.setBuilders(codes)
  }
  return (
    <RecordPage
      title={translate('SP_new_building')}
      navigation={navigation}
      store={sale.id ? sale.record : undefined}
      check={sale.check}
      terms={isClosed(sale) ? undefined : terms}
      foot={
        <OfferFoot form={sale} terms={terms} disabled={!sale.isComplete || !terms.agree} onSend={sale.send} />
      }
    >
      <Section>
        <Spot at="name">
          <TypedRow
            label={translate('lang_VesselName')}
            input={{ value: sale.name, onChangeText: sale.setName }}
          />
        </Spot>
        <Spot at="vesselType">
          <OptionRow
            required
            label={translate('lang_Vessel_Type')}
            options={optionsOf(vesselTypes)}
            value={sale.vesselType}
            onOption={sale.setVesselType}
          />
        </Spot>
        {unit && (
          <Spot at="extraCapacity">
            <TypedRow
              label={`${translate('SP_capacity')} (${unit})`}
              input={{
                value: sale.extraCapacity,
                onChangeText: sale.setExtraCapacity,
                decimals: 0,
                maxLength: 9,
              }}
            />
          </Spot>
        )}
        <Spot at="dwt">
          <OptionRow
            required={!unit}
            label={translate('SP_capacityDWT')}
            options={optionsOf(capacities)}
            value={sale.dwt}
            onOption={sale.setDwt}
          />
        </Spot>
        <Spot at="engineModel">
          <TypedRow
            label={translate('SP_engine_model')}
            input={{ value: sale.engineModel, onChangeText: sale.setEngineModel }}
          />
        </Spot>
        <FieldRow
          layout="above"
          frame="line"
          label={translate('SP_ship_builder')}
          placeholder={translate('CH_Select')}
          value={inARow(sale.builders.map((code) => nameIn(shipBuilders, code) ?? code))}
          onPress={() => void pickBuilders()}
        />
        <Spot at="count">
          <TypedRow
            label={translate('SP_no_new_building')}
            placeholder={translate('SP_enter_a_number')}
            input={{ value: sale.count, onChangeText: sale.setCount, decimals: 0, maxLength: 2 }}
          />
        </Spot>
      </Section>
      <PriceFields canNegotiate offer={offer} />
      <DeliveryFields required offer={offer} />
      <SellerFields offer={offer} />
    </RecordPage>
  )
})
