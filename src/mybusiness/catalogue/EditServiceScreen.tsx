import { observer } from 'mobx-react-lite'
import { BottomButton } from '@/components/buttons/BottomButton'
import { Tabs } from '@/components/display/Tabs'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { MySize } from '@/components/look/AppDimens'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Pair } from '@/kit/form/Pair'
import { OptionRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordBody } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import type { ProductLanguage } from '../CatalogueApi'
import type { ProductEdit } from './ProductEdit'
import { LANGUAGES, ProductLanguages } from './ProductLanguages'

export interface ProductParams {
  /** The entry to change; without it a new one is written. */
  productId?: string
  /** In which it is described. */
  acceptLanguage?: ProductLanguage[]
}

const PRICE_TYPES = [
  ['FIXED', 'minisite_price_fixed'],
  ['RANGE', 'lang_Price_Range'],
  ['QUOTE', 'minisite_price_ask'],
] as const

interface FormProps {
  edit: ProductEdit
}

const PriceField = observer(function PriceField({
  edit,
  field,
  label,
}: FormProps & { field: 'price' | 'priceMin' | 'priceMax'; label: string }) {
  return (
    <Spot at={field}>
      <FieldRow
        required
        frame="line"
        label={`${translate(label)} (USD)`}
        input={{
          value: edit.values[field],
          decimals: 2,
          onChangeText: (text) => edit.type({ [field]: text }),
        }}
      />
    </Spot>
  )
})

const PriceRows = observer(function PriceRows({ edit }: FormProps) {
  const { priceType } = edit.values
  return (
    <>
      <OptionRow
        label={translate('minisite_price_kind')}
        options={PRICE_TYPES.map(([value, label]) => ({ value, label: translate(label) }))}
        value={priceType}
        onOption={(type) => edit.type({ priceType: type })}
      />
      {priceType === 'FIXED' && <PriceField edit={edit} field="price" label="lang_Price" />}
      {priceType === 'RANGE' && (
        <Pair>
          <PriceField edit={edit} field="priceMin" label="minisite_price_from" />
          <PriceField edit={edit} field="priceMax" label="minisite_price_to" />
        </Pair>
      )}
    </>
  )
})

const SpecificationRows = observer(function SpecificationRows({ edit }: FormProps) {
  return edit.specifications.map(({ id, name, items }) => (
    <OptionRow
      key={id}
      label={name}
      options={[
        ...items.map((item) => ({ value: item.id, label: item.name })),
        { value: '', label: translate('minisite_spec_none') },
      ]}
      value={edit.specs.find(({ specId }) => specId === id)?.specItemId}
      onOption={(item) => edit.specify(id, item)}
    />
  ))
})

const ProductForm = observer(function ProductForm({ edit }: FormProps) {
  const { name, details, uom } = edit.values
  const units = edit.page.data?.units ?? []
  return (
    <>
      <Section>
        {!edit.id && (
          <Spot at="category">
            <FieldRow
              required
              frame="line"
              label={translate('lang_Category')}
              placeholder={translate('select')}
              value={edit.category?.name}
              onPress={() => void edit.chooseCategory()}
            />
          </Spot>
        )}
        <Spot at="name">
          <FieldRow
            required
            frame="line"
            label={translate('lang_Product_Name')}
            input={{ value: name, onChangeText: (text) => edit.type({ name: text }), maxLength: 200 }}
          />
        </Spot>
        <PriceRows edit={edit} />
        <OptionRow
          label={translate('lang_UOM')}
          options={units.map((unit) => ({ value: unit.uom, label: unit.description }))}
          value={uom}
          onOption={(unit) => edit.type({ uom: unit })}
        />
        <SpecificationRows edit={edit} />
      </Section>
      <Section>
        <Spot at="pictures">
          <DocumentUploadSection
            required
            documentObservable={edit.pictures}
            headerTitleText={translate('lang_picture')}
            uploadBtnText={translate('Supplier_AddNewsScreen_License_placeholder')}
          />
        </Spot>
        <RemarksBox
          title={translate('lang_description')}
          placeholder=""
          value={details}
          onChangeText={(text) => edit.type({ details: text })}
          maxLength={5000}
          inputStyle={{ minHeight: MySize(200) }}
        />
      </Section>
    </>
  )
})

/** What a company sells, in the languages in which its buyers read. */
export default observer(function EditServiceScreen({
  navigation,
  route,
}: ScreenProps<ProductParams | undefined>) {
  const { productId, acceptLanguage } = route.params ?? {}
  const product = useWritten(() => new ProductLanguages(productId, acceptLanguage))
  const { edit } = product
  useRefresh(() => edit.page.data || edit.page.load(), onOpen)
  const save = async () => {
    if (await product.save()) navigation.goBack()
  }
  return (
    <>
      <HeaderBar
        title={translate(
          productId ? 'Supplier_EditServiceScreen_commonheader_title' : 'minisite_add_product',
        )}
        navigation={navigation}
      />
      <Tabs
        look="stacked"
        labels={[translate('English'), translate('Chinese')]}
        selected={LANGUAGES.indexOf(product.language)}
        onSelect={(index) => product.show(LANGUAGES[index] ?? 'en')}
      />
      <RecordBody
        key={edit.language}
        navigation={navigation}
        store={edit.page}
        check={edit.check}
        foot={<BottomButton title={translate(productId ? 'lang_Update' : 'lang_Add')} onPress={save} />}
      >
        <ProductForm edit={edit} />
      </RecordBody>
    </>
  )
})
