import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { WrittenText } from './WrittenText'

/** Shows what others have saved while these were written, so that their user can take it over. */
export const SavedMeanwhile = observer(function SavedMeanwhile({ texts }: { texts: WrittenText[] }) {
  const saved = texts.map(({ savedMeanwhile }) => savedMeanwhile).filter(Boolean)
  if (saved.length === 0) return null
  return (
    <Section title={translate('lang_changed_meanwhile')} padded>
      <Text selectable style={textNormalBlack}>
        {saved.join('\n\n')}
      </Text>
    </Section>
  )
})
