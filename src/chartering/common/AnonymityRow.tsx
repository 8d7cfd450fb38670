import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { Toggle } from '@/components/inputs/Toggle'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'

interface AnonymityRowProps {
  isOn: boolean
  /** It stays as it is until the server has taken the change. */
  onChange(isOn: boolean): void
}

/** Whoever has posted something hides the own name from the other side, or shows it. */
export const AnonymityRow = observer(function AnonymityRow({ isOn, onChange }: AnonymityRowProps) {
  const label = translate('CH_post_anonymous')
  return (
    <FieldRow
      layout="beside"
      labelWidth="auto"
      label={label}
      end={
        <View style={styles.end}>
          <ImageButton
            icon={images.chartering.question_circle}
            accessibilityLabel={`${translate('lang_tips')}: ${label}`}
            onPress={() => Toast.info(translate('CH_Anonymous_Question'))}
          />
          <Toggle accessibilityLabel={label} value={isOn} onValueChange={onChange} />
        </View>
      }
    />
  )
})

const styles = StyleSheet.create({
  end: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
})
