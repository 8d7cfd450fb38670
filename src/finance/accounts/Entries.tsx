import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { MenuRow } from './menus'

/** Where the user goes on from here. */
export const Entries = observer(function Entries({ rows }: { rows: readonly MenuRow[] }) {
  return (
    <Section>
      {rows.map(({ titleKey, icon, link }, index) => (
        <FieldRow
          key={titleKey}
          frame={index < rows.length - 1 ? 'line' : 'none'}
          icon={icon}
          value={translate(titleKey)}
          onPress={() => NavigationService.open(link)}
        />
      ))}
    </Section>
  )
})
