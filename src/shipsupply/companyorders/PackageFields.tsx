import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { openChoice } from '@/components/overlay/openChoice'
import { translate } from '@/i18n/translate'
import { LineRows } from '@/kit/form/LineRows'
import { Pair } from '@/kit/form/Pair'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { DeliveryPackgeTypeList } from '../quotation/PackageItemStore'
import type { PackageEntry, Packages } from './Packages'

type NumberField = 'weight' | 'length' | 'width' | 'height' | 'volume' | 'declaredValue'

/** The rest follows, or nobody has to say it. */
const NEEDED: readonly NumberField[] = ['weight', 'length', 'width', 'height']

interface PackageProps {
  packages: Packages
  entry: PackageEntry
  place: number
}

const Package = observer(function Package({ packages, entry, place }: PackageProps) {
  const number = (field: NumberField, label: string) => (
    <FieldRow
      layout="above"
      frame="line"
      required={NEEDED.includes(field)}
      label={translate(label)}
      placeholder="0"
      input={{
        // Couriers count in whole numbers.
        decimals: 0,
        value: entry[field],
        onChangeText: (text) => packages.set(entry, { [field]: text }),
      }}
    />
  )
  const choose = async () => {
    const options = DeliveryPackgeTypeList
    const chosen = await openChoice({
      title: translate('Package_Method'),
      options,
      selected: options.indexOf(entry.packageMethod),
    })
    if (chosen !== undefined) packages.set(entry, { packageMethod: options[chosen] })
  }
  return (
    <Section
      title={`${translate('lang_Package')} ${place + 1}`}
      end={
        packages.entries.length > 1 && (
          <TextButton
            buttonText={translate('lang_delete')}
            color={AppColors.baseColor}
            onPress={() => packages.remove(entry)}
          />
        )
      }
    >
      <Pair>
        <FieldRow
          layout="above"
          frame="line"
          required
          label={translate('Package_Method')}
          placeholder={translate('CH_Select')}
          value={entry.packageMethod}
          onPress={() => void choose()}
        />
        {number('weight', 'Weight_KG')}
      </Pair>
      <Pair>
        {number('length', 'Length_CM')}
        {number('width', 'Width_CM')}
        {number('height', 'Height_CM')}
      </Pair>
      <Pair>
        {number('volume', 'Volume_CBM')}
        {number('declaredValue', 'lang_Declared_Value')}
      </Pair>
      <CheckBox
        label={translate('Dangerous_Good')}
        checked={entry.isDangerous}
        style={styles.tick}
        onPress={() => packages.set(entry, { isDangerous: !entry.isDangerous })}
      />
      <FieldRow
        layout="above"
        label={translate('lang_remarks')}
        placeholder={translate('HM_tool_valuator_form_enter')}
        input={{ value: entry.remark, onChangeText: (remark) => packages.set(entry, { remark }) }}
      />
    </Section>
  )
})

/** What a courier has to know of the packages. */
export const PackageFields = observer(function PackageFields({ packages }: { packages: Packages }) {
  return (
    <LineRows lines={packages.entries} addText={translate('lang_Add_Package')} onAdd={packages.add}>
      {(entry, place) => (
        <View style={styles.package}>
          <Spot at={`package ${place}`}>
            <Package packages={packages} entry={entry} place={place} />
          </Spot>
        </View>
      )}
    </LineRows>
  )
})

const styles = StyleSheet.create({
  package: { marginBottom: AppDimens.space_small },
  tick: { paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_min },
})
