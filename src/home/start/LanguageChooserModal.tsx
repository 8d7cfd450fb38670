/*
 * Shows the languages of HomeStore in a panel at the bottom of the screen. A press sets the
 * language where it differs and then reports its code to the parent, which has to hide the panel
 * through modalVisible. The heading stands in English and Chinese whatever language is set.
 */
import { observer } from 'mobx-react-lite'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FlagView } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { Overlay } from '@/components/overlay/overlays'
import { getLanguage, setLanguage } from '@/core/language/language'
import { HomeStore } from '../HomeStore'

/**
 * The callback gets the dicKey of the pressed language, also when that was the current one
 * already.
 */
interface Props {
  modalVisible: boolean
  dismisCallBack?: (code: string) => void
}

/** Asks a new user for a language. The only way out is a choice. */
export const LanguageChooserModal = observer(function LanguageChooserModal(props: Props) {
  const { modalVisible, dismisCallBack } = props
  // Added to the panel's lower padding, so the last button stays clear of the system's area: an
  // inset of 34 gives 54, none gives 20.
  const { bottom } = useSafeAreaInsets()

  const choose = (code: string) => {
    // The current language is not set again, but the callback below still runs; otherwise choosing
    // it would leave the panel open.
    if (getLanguage() !== code) setLanguage(code)
    dismisCallBack?.(code)
  }
  // Back is ignored, and the backdrop is a plain View without a press handler, so neither closes
  // the panel.
  return (
    <Overlay visible={modalVisible} back="ignore">
      <View style={styles.backdrop}>
        <View style={[styles.panel, { paddingBottom: bottom + 20 }]}>
          <Text accessibilityRole="header" style={styles.title}>
            Please choose your preferred language
          </Text>
          <Text style={styles.title}>请选择要使用的语言</Text>
          <View style={styles.languages}>
            {HomeStore.languageList.map(({ dicKey, display, countryCode }) => (
              <Pressable
                key={dicKey}
                accessibilityRole="button"
                style={({ pressed }) => [styles.language, pressed && styles.pressed]}
                onPress={() => choose(dicKey)}
              >
                <FlagView code={countryCode} style={styles.flag} />
                <Text style={styles.name}>{display}</Text>
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </Overlay>
  )
})

/**
 * A radius of 22 is half the least height of 44, which gives a button of that height fully round
 * ends.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: AppColors.modalBackdrop },
  panel: {
    alignItems: 'center',
    paddingTop: 24,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: AppColors.white,
  },
  title: {
    fontSize: AppDimens.font_size_middle,
    color: AppColors.textBlack,
    marginBottom: 4,
    textAlign: 'center',
  },
  languages: { width: '65%', gap: 8, marginTop: 12 },
  language: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: 22,
  },
  pressed: { borderColor: AppColors.baseColor, backgroundColor: AppColors.lightBlue },
  flag: { width: AppDimens.MySize(26), height: AppDimens.MySize(22) },
  name: { fontSize: AppDimens.font_size_normal, color: AppColors.textBlack },
})
