/*
 * Shows a warning picture and three translated texts in a scrolling page under the usual header,
 * with a link to the web site between the second and the third. It keeps no state; a press on the
 * link hands the address to openLink.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { transLanguageFromKeywork } from '@/i18n/translate'
import { openLink } from '@/platform/links'
import { PageContainer } from './PageContainer'

/** Sends the user to the web site for what the application cannot do. */
export default observer(function NoFunctionScreen({ navigation }: ScreenProps) {
  // The link shows SOURCE_URL without its leading http or https scheme, while the press opens the
  // full address.
  return (
    <>
      <HeaderBar navigation={navigation} />
      <PageContainer>
        <ScrollView contentContainerStyle={styles.page}>
          <Picture source={images.icon.yellowWarn} size={48} />
          <Text style={styles.text}>{transLanguageFromKeywork('lang_NofunctionIntroduceOne')}</Text>
          <View>
            <Text style={styles.text}>{transLanguageFromKeywork('lang_NofunctionIntroduceTwo')}</Text>
            <Text accessibilityRole="link" style={styles.link} onPress={() => void openLink(SOURCE_URL)}>
              {SOURCE_URL.replace(/^https?:\/\//, '')}
            </Text>
            <Text style={styles.text}>{transLanguageFromKeywork('lang_NofunctionIntroduceThree')}</Text>
          </View>
        </ScrollView>
      </PageContainer>
    </>
  )
})

/**
 * Spread into both styles below. Without `as const`, 'center' would widen to string and no longer
 * fit textAlign.
 */
const text = { textAlign: 'center', fontSize: AppDimens.font_size_middle, lineHeight: 24 } as const

/**
 * The link's padding of 10 above and below its line of 24 gives 44 to press on.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: AppDimens.space_large, paddingHorizontal: 30, paddingVertical: 48 },
  text: { ...text, color: AppColors.labelColor },
  link: { ...text, paddingVertical: 10, color: AppColors.baseColor },
})
