/*
 * Shows a quotation as a list of groups, each either to be read or to be filled in; whether an
 * editStore is given decides which. QuotationGroups hands each group to QuotationGroup, which
 * works out the title and the frame and leaves the inside to GroupToWrite or GroupToRead. Those
 * two pick a view by the group's code, by the business line or by a property found in the group's
 * first child. The first test that matches wins, so their order matters, and plain rows or fields
 * are what remains when none does.
 */
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { FormFields } from '@/components/forms/FormWidgets'
import { keyOf } from '@/components/forms/Widget'
import { AttachmentLabelList } from '@/components/named/AttachmentLabelList'
import type { DetailGroup } from '@/core/api/rfq'
import { QuotationHeader } from '@/core/api/rfqCodes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { childrenOf, filesIn, headingOf } from '../../details/groups'
import { Section } from '../../page/Section'
import { CollapsibleSection } from '../../record/CollapsibleSection'
import { DetailRows } from '../../record/ItemInfoRow'
import type { QuotationEditStore } from '../edit/QuotationEditStore'
import { ComparedLines, PricedLinesForm } from './ComparedLines'
import { CrewingCostTable } from './CrewingCostTable'
import { DeliveryMethodRows } from './DeliveryMethodRows'
import { PortExpenseForm, PortExpenseTables } from './PortExpenseTables'
import { type ComparedLine, type Delivery, type DetailItem, fieldsIn } from './records'
import { SupplyDeliveryForm, SupplyForm } from './SupplyForm'

export interface QuotationGroupProps {
  group: DetailGroup
  line: string
  /** There while the seller writes. */
  editStore?: QuotationEditStore
  navigation: ScreenNavigation
}

const { Crew_Wages, Quotation_Details, Delivery_Method, Attachments } = QuotationHeader

/**
 * Here group is the code of the group, and more holds its other properties. A Crew_Wages group
 * with rank Master, number 2 and contractMonth 6 is titled "Master × 2", followed by the
 * translated contract length and 6; a part that is null or undefined shows as "-".
 */
function titleOf({ group, ...more }: DetailGroup, line: string, isWritten: boolean) {
  if (group === Crew_Wages)
    return `${more.rank ?? '-'} × ${more.number ?? '-'}, ${translate('Contract_Length_Month')}: ${more.contractMonth ?? '-'}`
  const heading = headingOf('QuotationHeader', group)
  // The form has a row for the rate.
  const isRated = !isWritten && line === Role.PortAgency && group === Quotation_Details
  // A rate that is null or undefined shows as 0.
  return isRated ? `${heading} (${translate('Rate_of_Exchange')}: ${more.rate ?? 0})` : heading
}

/** What the group says. */
function GroupToRead({ group, line, navigation }: QuotationGroupProps) {
  // The empty object covers a group without children, because the in operator throws on undefined.
  // Only the first child is looked at, so the children of one group have to be of one kind.
  const first = childrenOf<object>(group)[0] ?? {}
  if (group.group === Attachments) {
    const files = filesIn(group)
    return <AttachmentLabelList files={files} images={files} navigation={navigation} />
  }
  if (group.group === Delivery_Method)
    return <DeliveryMethodRows delivery={group as Delivery} navigation={navigation} />
  if ('quotationInfo' in first) return <ComparedLines lines={childrenOf<ComparedLine>(group)} />
  if ('monthlyCost' in first) return <CrewingCostTable group={group} />
  if (line === Role.PortAgency && group.group === Quotation_Details)
    return <PortExpenseTables group={group} />
  const items = childrenOf<DetailItem>(group)
  // Under its own title.
  if (items.length === 1) return <DetailRows rows={[{ ...items[0], title: undefined, oneColumn: true }]} />
  return <DetailRows rows={items} />
}

/** What the group asks for. Rows of a form have margins of their own. */
function GroupToWrite({
  editStore: store,
  ...props
}: QuotationGroupProps & { editStore: QuotationEditStore }) {
  const { group, line, navigation } = props
  // The same list is kept until the group object itself changes, so a mere redraw does not build
  // the field configs again.
  const fields = useMemo(() => fieldsIn(group), [group])
  const form = { store, fields, navigation }
  const first = childrenOf<object>(group)[0] ?? {}
  if (group.group === Delivery_Method) return <SupplyDeliveryForm {...form} />
  if (group.group === Quotation_Details && line === Role.PortAgency) return <PortExpenseForm {...form} />
  if (group.group === Quotation_Details && line === Role.ShipSupply) return <SupplyForm {...form} />
  // This table gets its data from the group and store.crew; the flat list of fields is not passed
  // to it.
  if ('monthlyCost' in first) return <CrewingCostTable group={group} crew={store.crew} />
  if ('quotationInfo' in first) return <PricedLinesForm {...form} lines={childrenOf<ComparedLine>(group)} />
  return <FormFields fields={fields} store={store} navi={navigation} />
}

const QuotationGroup = observer(function QuotationGroup(props: QuotationGroupProps) {
  const { group, line, editStore } = props
  const title = titleOf(group, line, Boolean(editStore))
  // Of the groups being written, only this one goes into a CollapsibleSection; the others get a
  // plain Section.
  if (editStore && group.group === Crew_Wages) {
    // Asks the store about every field of the group, by the field's key. The first truthy answer
    // in field order becomes wanted, and without one wanted is undefined.
    const fault = fieldsIn(group).map((field) => editStore.toldOf(keyOf(field)))
    return (
      <CollapsibleSection title={title} isForm wanted={fault.find(Boolean)}>
        <GroupToWrite {...props} editStore={editStore} />
      </CollapsibleSection>
    )
  }
  if (editStore) {
    const items = childrenOf<object>(group)
    // A single field says by itself what it is.
    const isNamed = !group.hideGroupHeader && !(items.length === 1 && items[0] && 'edit' in items[0])
    // The required mark goes with the title: an unnamed section is not marked, even if group.must
    // is set.
    return (
      <Section title={isNamed ? title : undefined} required={isNamed && group.must}>
        <GroupToWrite {...props} editStore={editStore} />
      </Section>
    )
  }
  const content = <GroupToRead {...props} />
  // The title belongs to the header, so a group that hides its header gets a padded Section and
  // its title is not shown.
  if (group.hideGroupHeader) return <Section padded>{content}</Section>
  return (
    <CollapsibleSection title={title} isFixed={group.groupFixed}>
      {content}
    </CollapsibleSection>
  )
})

/** A quotation, group by group. While it is written, all of them stay open. */
export const QuotationGroups = ({
  groups,
  ...props
}: Omit<QuotationGroupProps, 'group'> & { groups: readonly DetailGroup[] }) =>
  groups.map((group, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: several groups may have one name
    <QuotationGroup key={`${index} ${group.group}`} group={group} {...props} />
  ))
