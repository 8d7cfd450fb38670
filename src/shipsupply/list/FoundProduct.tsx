import { observer } from 'mobx-react-lite'
import { isChinese } from '@/core/language/language'
import type { FoundRowProps } from '@/kit/found/FoundKind'
import { nameOf } from '@/kit/found/inLanguage'
import { readSummary } from '../api/readCatalogue'
import type { PriceType, Promotion } from '../records'
import { ProductRow } from './ProductRow'

/** A product that the search of the home screen has found. */
export default observer(function FoundProduct({ row, tag, onPress }: FoundRowProps) {
  const { dataId = '', imageUrl, soldTimes, viewedTimes, companyName } = row
  const points = isChinese() ? row.sellingPointsZh : row.sellingPoints
  const product = readSummary({
    ...row,
    id: dataId,
    title: [nameOf(row), points].filter(Boolean).join(' '),
    defaultImage: imageUrl,
    priceType: (row.priceType ?? 'QUOTE') as PriceType,
    promotion: row.promotion as Promotion | undefined,
    sold: soldTimes,
    viewed: viewedTimes,
    supplierName: companyName,
  })
  return <ProductRow product={product} foot={tag} onPress={onPress} />
})
