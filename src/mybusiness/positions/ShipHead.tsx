import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'

interface Props {
  name?: string
  type?: string
  flag?: string
}

/** A ship on the cards of her company. */
export const ShipHead = ({ name, type, flag }: Props) => (
  <View style={styles.head}>
    <CountryFlag code={flag} size={32} />
    <View style={styles.texts}>
      <Text style={cardTitle}>{name || EMPTY_PLACEHOLDER}</Text>
      {type ? <Text style={textSmallGrey}>{type}</Text> : null}
    </View>
  </View>
)

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: AppDimens.space_small },
  texts: { flexShrink: 1, gap: AppDimens.space_2 },
})
