/*
 * Draws the sheet in which past sales are narrowed by option groups and by two days. Everything
 * shown is read from the TransactionFilter it is given, and every change goes back there, so the
 * sheet keeps no state of its own.
 */
import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { Pair } from '@/kit/form/Pair'
import { DateRow } from '@/kit/form/rows'
import { FilterSheet } from '@/kit/lists/FilterSheet'
import { Section } from '@/kit/page/Section'
import { Options } from './OptionFilterSheet'
import type { TransactionFilter } from './TransactionFilter'

/** What past sales can be narrowed by, with the days between which they were made. */
export const TransactionFilterModal = observer(function TransactionFilterModal({
  store,
}: {
  store: TransactionFilter
}) {
  const { filter, from, to } = store
  // The latest day that either row offers. With `to` on 10 May, `from` ends at 10 May; with `from`
  // on 1 May, `to` runs from 1 May until today.
  const today = new Date(serverTime())
  // The store's methods are passed without their object, which works because it is made with
  // autoBind.
  return (
    <FilterSheet
      visible={filter.isOpen}
      onClose={filter.close}
      foot={
        <ActionBar
          actions={[
            { title: translate('lang_reset'), onPress: store.reset },
            { title: translate('lang_Confirm'), onPress: filter.apply },
          ]}
        />
      }
    >
      {filter.groups.map((group) => (
        <Section key={group.id} padded title={translate(group.title)}>
          <Options filter={filter} group={group} />
        </Section>
      ))}
      <Section title={translate('SP_transaction_date')}>
        <Pair>
          <DateRow label={translate('SP_eta_from')} date={from} max={to ?? today} onDate={store.setFrom} />
          <DateRow label={translate('SP_eta_to')} date={to} min={from} max={today} onDate={store.setTo} />
        </Pair>
      </Section>
    </FilterSheet>
  )
})
