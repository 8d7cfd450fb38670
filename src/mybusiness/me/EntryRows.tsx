/*
 * Draws a list of entries as one card of rows and opens the link of the pressed one, after a
 * sign-in where the entry asks for it.
 */
import { observer } from 'mobx-react-lite'
import { signedIn } from '@/account'
import { FieldRow } from '@/components/inputs/FieldRow'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { MeEntry } from './entries'

const open = async ({ link, isForUsers }: MeEntry) => {
  // An entry without the flag opens at once, without calling `signedIn`. A falsy answer leaves the
  // user on the page.
  if (!isForUsers || (await signedIn())) NavigationService.open(link)
}

/** A card of entries, each with its icon. */
export const EntryRows = observer(function EntryRows({
  title,
  entries,
}: {
  title?: string
  entries: readonly MeEntry[]
}) {
  // Without entries the title is dropped too, as for a guest's `companyEntries`.
  if (entries.length === 0) return null
  return (
    <Section title={title}>
      {entries.map((entry, index) => (
        <FieldRow
          key={entry.title}
          frame={index < entries.length - 1 ? 'line' : 'none'}
          icon={entry.icon}
          value={translate(entry.title)}
          onPress={() => void open(entry)}
        />
      ))}
    </Section>
  )
})
