import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { isPlainRecord } from '@/common/emptiness'
import { CheckBox, checkPictures, checkStyles } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { openLink } from '@/platform/links'
import type { AgreementField, CheckField, ChoiceField, ChoiceRow, DeliveryField } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import { DeliveryConfig } from '../payments'
import { applyToBeAdvised, forgetVessel } from '../vesselCoupling'
import {
  enabling,
  type FieldProps,
  isEnabled,
  isGiven,
  keyOf,
  loadEnabling,
  nameOf,
  plainDefault,
  rowOf,
  say,
  textOf,
  type Widget,
} from '../Widget'

function tick(store: FormStore, field: CheckField, checked: boolean) {
  // Of a pair, one is always ticked.
  if (field.relateKey && !checked) return
  store.set(keyOf(field), checked)
  if (field.relateKey) store.set(field.relateKey, false)
  if (field.vesselType) store.set('vessel_visible', checked)
  if (field.isVesselCtrl) {
    if (checked) forgetVessel(store)
    applyToBeAdvised(store, checked)
  }
}

/** A tick that stands for a value of its own, such as "Loading", is loaded by that value. */
function loadedTick(field: CheckField) {
  const value = plainDefault(field)
  const named = (field.copyKmap ?? []).filter(({ keepKey }) => keepKey)
  if (isPlainRecord(field.defValue) && named.length) return named.some(({ src }) => src === value)
  return value === true || value === 1
}

export const CheckItem: Widget<CheckField> = {
  create(store, field) {
    const { checked = true, relateKey } = field
    const isNew = !store.has(keyOf(field))
    store.create({ [keyOf(field)]: checked, ...enabling(field) })
    if (isNew && relateKey) store.set(relateKey, !checked)
    if (field.vesselType) store.create({ vessel_visible: Boolean(store.get(keyOf(field))) })
    if (field.isVesselCtrl) applyToBeAdvised(store, Boolean(store.get(keyOf(field))))
  },
  load(store, field) {
    loadEnabling(store, field)
    if (isGiven(field.defValue)) tick(store, field, loadedTick(field))
  },
  View: observer(function CheckItem({ field, store }: FieldProps<CheckField>) {
    const checked = Boolean(store.get(keyOf(field)))
    const fault = store.faultOf(keyOf(field))
    return (
      <View style={[styles.choice, field.noPadding && styles.compact, field.style]}>
        <CheckBox
          kind={field.relateKey ? 'radio' : 'box'}
          label={say(field.text) || nameOf(field)}
          atEnd={!field.l2r}
          checked={checked}
          disabled={!isEnabled(store, field)}
          labelStyle={!field.l2r && styles.grows}
          onPress={() => tick(store, field, field.relateKey ? true : !checked)}
        />
        {fault ? (
          <Text aria-live="polite" style={styles.fault}>
            {fault}
          </Text>
        ) : null}
      </View>
    )
  }),
}

function choose(store: FormStore, field: ChoiceField, value: unknown) {
  store.set(keyOf(field), value)
  field.onSelectChanged?.(value)
}

const valuesOf = ({ dataArr = [], labelName, valueName = labelName }: ChoiceField) =>
  dataArr.map((item) => (valueName && isPlainRecord(item) ? item[valueName] : item))

/** One of several. A row can be chosen when its item says `disabled: false`. */
export const CheckGroup: Widget<ChoiceField> = {
  create(store, field) {
    const isNew = !store.has(keyOf(field))
    store.create({ [keyOf(field)]: '' })
    if (isNew && field.initDefValue) CheckGroup.load(store, field)
  },
  load(store, field) {
    if (!isGiven(field.defValue)) return
    const saved = textOf(plainDefault(field))
    // A yes or no may be saved as a text.
    choose(store, field, valuesOf(field).find((value) => textOf(value) === saved) ?? saved)
  },
  View: observer(function CheckGroup({ field, store }: FieldProps<ChoiceField>) {
    const { dataArr = [], l2r, labelName = field.valueName } = field
    const chosen = store.get(keyOf(field))
    const values = valuesOf(field)
    const rows = dataArr.map((item, index): ChoiceRow => {
      const record = isPlainRecord(item) ? item : {}
      const value = values[index]
      const isChecked = value === chosen
      const disabled = record.disabled !== false
      return {
        text: say(textOf(labelName ? record[labelName] : item)),
        value,
        isChecked,
        disabled,
        l2r,
        store,
        index,
        item,
        dataArr,
        checkIcon: checkPictures.radio[isChecked ? 1 : 0],
        iconStyle: checkStyles.picture,
        style: [checkStyles.row, checkStyles.touchable, disabled && checkStyles.disabled],
        onSelected: (chosenValue) => choose(store, field, chosenValue),
      }
    })
    return (
      <View accessibilityRole="radiogroup" style={styles.choice}>
        {rows.map((row) => {
          const drawn = field.onItemRender?.(row)
          if (drawn) return drawn === true ? null : <View key={row.index}>{drawn}</View>
          return (
            <CheckBox
              key={row.index}
              kind="radio"
              label={row.text}
              atEnd={!l2r}
              checked={row.isChecked}
              disabled={row.disabled}
              labelStyle={!l2r && styles.grows}
              onPress={() => row.onSelected(row.value)}
            />
          )
        })}
      </View>
    )
  }),
}

const TERMS_PAGE = `${SOURCE_URL}/docs/terms/tnc`

async function openTerms() {
  if (!(await openLink(TERMS_PAGE))) console.log(`[AgreementItem] Can not open ${TERMS_PAGE}`)
}

export const AgreementItem: Widget<AgreementField> = {
  create(store, field) {
    store.create({ [keyOf(field)]: false, ...enabling(field) })
  },
  /** Whoever sent the request had agreed. */
  load(store, field) {
    loadEnabling(store, field)
    store.set(keyOf(field), true)
  },
  View: observer(function AgreementItem({ field, store }: FieldProps<AgreementField>) {
    const agreed = Boolean(store.get(keyOf(field)))
    const isOpen = isEnabled(store, field)
    const flip = isOpen ? () => store.set(keyOf(field), !agreed) : undefined
    const terms = say(field.title)
    return (
      <FieldRow {...rowOf({ field, store })}>
        <CheckBox
          checked={agreed}
          disabled={!isOpen}
          accessibilityLabel={`${say(field.hintWord)}${terms}`}
          onPress={flip}
        />
        <Text style={styles.agreement}>
          <Text onPress={flip}>{say(field.hintWord)}</Text>
          {terms ? (
            <Text accessibilityRole="link" style={styles.link} onPress={openTerms}>
              {terms}
            </Text>
          ) : null}
        </Text>
      </FieldRow>
    )
  }),
}

/** The position of the chosen option. */
const positionKey = (field: DeliveryField) => `${keyOf(field)}_check`

function deliver(store: FormStore, field: DeliveryField, code: unknown) {
  const position = DeliveryConfig.findIndex((option) => option.code === code)
  if (position < 0) return
  store.set(positionKey(field), position)
  store.set(keyOf(field), code)
  store.set('delivery_visible', position === 0)
}

export const DeliveryRequire: Widget<DeliveryField> = {
  /** Here `defValue` is the position of an option; one beyond them chooses none. */
  create(store, field) {
    const isNew = !store.has(keyOf(field))
    store.create({ [keyOf(field)]: '', ...enabling(field), delivery_visible: false })
    if (isNew) deliver(store, field, DeliveryConfig[Number(field.defValue)]?.code)
  },
  load(store, field) {
    loadEnabling(store, field)
    deliver(store, field, plainDefault(field))
  },
  View: observer(function DeliveryRequire({ field, store }: FieldProps<DeliveryField>) {
    return (
      <FieldRow {...rowOf({ field, store })}>
        <View accessibilityRole="radiogroup" style={styles.grows}>
          {DeliveryConfig.map(({ code, label, hint }, position) => {
            const checked = store.get(positionKey(field)) === position
            return (
              <CheckBox
                key={code}
                kind="radio"
                checked={checked}
                accessibilityLabel={translate(label)}
                disabled={!isEnabled(store, field)}
                style={styles.option}
                onPress={() => deliver(store, field, code)}
              >
                <View style={styles.grows}>
                  <Text style={textNormalBlack}>{translate(label)}</Text>
                  {checked && <Text style={textSmallGrey}>{translate(hint)}</Text>}
                </View>
              </CheckBox>
            )
          })}
        </View>
      </FieldRow>
    )
  }),
}

const styles = StyleSheet.create({
  choice: {
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_4,
    borderBottomWidth: AppDimens.line,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  compact: { paddingVertical: 0 },
  fault: {
    fontSize: AppDimens.font_size_small,
    color: AppColors.errorColor,
    marginVertical: AppDimens.space_4,
  },
  grows: { flex: 1 },
  option: { paddingVertical: AppDimens.space_6 },
  agreement: { ...textNormalBlack, flex: 1, lineHeight: 22 },
  link: { color: AppColors.baseColor },
})
