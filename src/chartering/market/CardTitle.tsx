import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { FlagView } from '@/components/display/CountryFlag'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'

interface CardTitleProps {
  text: string
  flag?: string
  /** Behind the text. */
  tag?: ReactNode
  /** On its page all of it is shown. */
  isWhole?: boolean
}

/** What a posting is about. */
export const CardTitle = ({ text, flag, tag, isWhole }: CardTitleProps) => (
  <View style={styles.line}>
    {flag ? <FlagView code={flag} style={styles.flag} /> : null}
    <Text
      accessibilityRole={isWhole ? 'header' : undefined}
      numberOfLines={isWhole ? undefined : 2}
      style={styles.text}
    >
      {text}
    </Text>
    {tag}
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: AppDimens.space_6 },
  flag: { width: 20, height: 15 },
  text: { ...cardTitle, flexShrink: 1 },
})
