import { formatCurrency } from '@/common/numbers'
import { translate } from '@/i18n/translate'
import type { DetailChild } from '@/kit/record/ItemInfoRow'
import type { DeliveryPackage } from './PackageItemStore'

/** A package as its row shows it. */
export const convertDeliveryPackageDataToDisplay = (one: DeliveryPackage): DetailChild[] =>
  [
    { title: 'PackageMethod', content: one.packageMethod },
    { title: 'Weight', content: one.weight },
    { title: 'Length', content: one.length },
    { title: 'Width', content: one.width },
    { title: 'Height', content: one.height },
    { title: 'DeclaredValue', content: formatCurrency(one.price) },
    {
      title: 'DangerousGood',
      content: translate(one.isDangerous ? 'lang_Yes' : 'lang_No'),
      oneColumn: true,
    },
    { title: 'Remarks', content: one.remarks, oneColumn: true },
  ].map((row) => ({ ...row, title: translate(`lang_Quotation_Edit_${row.title}_label`) }))
