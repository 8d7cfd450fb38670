import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { LanguageRadioList } from '@/components/inputs/LanguageRadioList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { setLanguage } from '@/core/language/language'
import { offeredLanguages } from '@/core/language/languages'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

/** Offers the languages. A choice counts once it is confirmed. */
export default observer(function LanguageScreen({ navigation }: ScreenProps) {
  const chosen = useRef<string>(undefined)
  const confirm = () => {
    setLanguage(chosen.current)
    navigation.goBack()
  }
  return (
    <View style={styles.screen}>
      <HeaderBar
        title={translate('COMuage')}
        navigation={navigation}
        rightText={translate('lang_Done')}
        onRightPress={confirm}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <LanguageRadioList
          data={offeredLanguages.get()}
          onSelected={(code) => {
            chosen.current = code
          }}
        />
      </ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  content: { paddingVertical: AppDimens.space_small },
})
