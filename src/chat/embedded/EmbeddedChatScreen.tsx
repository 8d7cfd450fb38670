import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { nameOfLine } from '../lines'
import EmbeddedChatView, { type DealParams } from './EmbeddedChatView'

export interface HeadingParams {
  title?: string
  titleId?: string
  companyName?: string
  nickName?: string
  /** Of the business that the deal belongs to. */
  mainCategory?: string
}

/** With whom the chat is, or else what it is about. */
const headingLines = ({ companyName, nickName, titleId, title, mainCategory }: HeadingParams) => {
  const service = nameOfLine(mainCategory)
  const name = `${companyName || nickName || ''}${service ? `(${translate(service)})` : ''}`
  return name ? [name] : [titleId, title].filter(Boolean)
}

/** The chat of a deal on a screen of its own. */
export default observer(function EmbeddedChatScreen(props: ScreenProps<DealParams & HeadingParams>) {
  const { route, navigation } = props
  const lines = headingLines(route.params)
  return (
    <>
      <HeaderBar
        navigation={navigation}
        renderTitle={() => (
          <View accessibilityRole="header">
            {lines.map((line, index) => (
              <Text key={line} style={[styles.line, index > 0 && styles.second]} numberOfLines={1}>
                {line}
              </Text>
            ))}
          </View>
        )}
      />
      <EmbeddedChatView route={route} navi={navigation} />
    </>
  )
})

const styles = StyleSheet.create({
  line: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
  second: { fontSize: AppDimens.font_size_small, fontWeight: AppDimens.weight_400 },
})
