import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { VesselDetail } from './records'

/** What makes life aboard pleasant. */
export const YachtFeatures = observer(function YachtFeatures({
  vessel: { yacht },
}: {
  vessel: VesselDetail
}) {
  return (
    <Section padded title={translate('SP_Features')}>
      <Text style={textNormalBlack}>{yacht?.features || EMPTY_PLACEHOLDER}</Text>
    </Section>
  )
})
