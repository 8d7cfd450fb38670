/*
 * Lists a product's description, codes, specs and attributes. Codes come from the chosen price
 * row, so they change with the choice, and the rest from the product itself. A section with
 * nothing in it is left out.
 */
import { observer } from 'mobx-react-lite'
import { ArticleBody } from '@/components/display/ArticleBody'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { copyValue } from '@/kit/record/copyValue'
import { InfoRows } from '@/kit/record/InfoRows'
import type { PriceRow, Product } from '../records'

/** A code by which a buyer finds the same thing elsewhere. */
const codeRow = (leftText: string, code?: string) =>
  code && {
    leftText,
    rightText: code,
    icon: images.shipSupply.contact_us_copy,
    // Copies the same code that the row shows.
    onPress: () => void copyValue(code),
  }

interface ProductFactsProps {
  product: Product
  /** Its long description. */
  text?: string
  /** What is chosen has codes of its own. */
  row?: PriceRow
}

/** What it is, in words and in figures. */
export const ProductFacts = observer(function ProductFacts({ product, text, row }: ProductFactsProps) {
  const { spuCode, specs, commodityAttrs = [] } = product
  // A spuCode such as "P100" labels the code as a material code; any other, even a missing one, as
  // IMPA. A missing code leaves a falsy entry, which is why the section below asks for some real
  // row instead of the list's length.
  const rows = [
    codeRow(translate(String(spuCode).startsWith('P') ? 'SS_material_code' : 'SS_impa_code'), row?.impa),
    codeRow(translate('SS_proddetail_sku_code'), row?.skuCode),
    ...specs.map(({ name, itemName }) => ({ leftText: name ?? '', rightText: itemName ?? '' })),
    ...commodityAttrs.map(({ itemLabel, itemValue }) => ({ leftText: itemLabel, rightText: itemValue })),
  ]
  return (
    <>
      {text ? (
        <Section title={translate('SS_product_detail_introduction')} padded>
          <ArticleBody text={text} />
        </Section>
      ) : null}
      {rows.some(Boolean) && (
        <Section title={translate('SS_product_details_Commodity_Attributes')} padded>
          <InfoRows rows={rows} />
        </Section>
      )}
    </>
  )
})
