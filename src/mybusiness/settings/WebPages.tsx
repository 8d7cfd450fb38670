import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { FieldRow } from '@/components/inputs/FieldRow'
import { isChinese } from '@/core/language/language'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'

/** The translation key of its title, and its address. */
export type WebPageEntry = readonly [title: string, address: string]

interface Props {
  title: string
  pages: readonly WebPageEntry[]
  /** What the site calls Chinese and English. */
  languages?: readonly [chinese: string, english: string]
  navigation: ScreenNavigation
  children?: ReactNode
}

/** Leads to pages of the operator's sites, which open in the language of the application. */
export const WebPages = observer(function WebPages({
  title,
  pages,
  languages: [chinese, english] = ['zh', 'en'],
  navigation,
  children,
}: Props) {
  const language = isChinese() ? chinese : english
  return (
    <RecordPage title={translate(title)} navigation={navigation}>
      <Section>
        {pages.map(([name, address], index) => (
          <FieldRow
            key={name}
            frame={index < pages.length - 1 ? 'line' : 'none'}
            value={translate(name)}
            onPress={() =>
              navigation.navigate('webDetails', {
                title: translate(name).replace(/[\r\n]+/g, ''),
                url: `${address}?lang=${language}`,
              })
            }
          />
        ))}
      </Section>
      {children}
    </RecordPage>
  )
})
