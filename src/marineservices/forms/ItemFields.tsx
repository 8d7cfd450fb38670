import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AddButton } from '@/components/buttons/AddButton'
import { ImageButton } from '@/components/buttons/ImageButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { NavigationService } from '@/core/navigation/NavigationService'
import { useEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { OptionRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { type FieldEntry, TICKED } from './FieldEntry'
import { placeOf, type RequestFormServicesStore } from './RequestFormServicesStore'

const isNumber = (fieldType: string) => fieldType === 'number' || fieldType === 'decimal'

/** One field, as its kind is filled in. */
const ItemFieldRow = observer(function ItemFieldRow({ entry }: { entry: FieldEntry }) {
  const { field, name, value, files, options, chosen, setValue } = entry
  const { fieldType } = field
  // Some servers write 0 and 1.
  const required = Boolean(field.required)
  if (files)
    return (
      <DocumentUploadSection
        documentObservable={files}
        required={required}
        headerTitleText={name}
        uploadBtnText={translate('ME_mybusiness_upload_files')}
        hint={translate('MS_file_limit')}
      />
    )
  if (fieldType === 'checkbox')
    return (
      <CheckBox
        checked={value === TICKED}
        label={name}
        onPress={() => setValue(value === TICKED ? '' : TICKED)}
        style={styles.tick}
      />
    )
  if (fieldType === 'multiSelect')
    return (
      <View style={styles.ticks}>
        <Text style={textSmallGrey}>{name}</Text>
        {options.map((option) => (
          <CheckBox
            key={option}
            checked={chosen.includes(option)}
            label={option}
            onPress={() => entry.toggle(option)}
          />
        ))}
      </View>
    )
  if (fieldType === 'select')
    return (
      <OptionRow
        label={name}
        required={required}
        options={options.map((option) => ({ value: option, label: option }))}
        value={value}
        onOption={setValue}
      />
    )
  return (
    <FieldRow
      layout="above"
      frame="line"
      label={name}
      required={required}
      placeholder={translate('HM_tool_valuator_form_enter')}
      input={{ value, onChangeText: setValue, ...(isNumber(fieldType) && { decimals: 3 }) }}
    />
  )
})

interface ItemFieldsProps {
  items: RequestFormServicesStore
  serviceCode: string
}

/** The items that are wanted, each with what it asks for, and the way to choose others. */
export const ItemFields = observer(function ItemFields({ items, serviceCode }: ItemFieldsProps) {
  const noteEntered = useEntered()
  const choose = () =>
    NavigationService.navigate('ServicesType', {
      serviceCode,
      selectedList: items.items,
      callback(chosen) {
        noteEntered()
        items.take(chosen)
      },
    })
  return (
    <>
      {items.entries.map((entry) => (
        <Section
          key={entry.item.id ?? entry.item.serviceName}
          title={entry.item.serviceName}
          end={
            <ImageButton
              icon={images.icon.delete}
              accessibilityLabel={`${translate('lang_delete')} ${entry.item.serviceName}`}
              imageStyle={styles.remove}
              onPress={() => items.remove(entry)}
            />
          }
        >
          {entry.fields.map((field) => (
            <Spot key={placeOf(field)} at={placeOf(field)}>
              <ItemFieldRow entry={field} />
            </Spot>
          ))}
        </Section>
      ))}
      <Spot at="items">
        <Section padded>
          <AddButton title={translate('MS_please_select_service_item')} style={styles.add} onPress={choose} />
        </Section>
      </Spot>
    </>
  )
})

const styles = StyleSheet.create({
  tick: { paddingHorizontal: AppDimens.margin, minHeight: 48 },
  ticks: { paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_min },
  remove: { width: 20, height: 20, tintColor: AppColors.labelColor },
  add: { marginTop: 0 },
})
