import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { RemoteImage } from '@/components/media/RemoteImage'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'

interface Props {
  source: string
  selected: boolean
  onSelectedPress: () => void
  onWatchPress: () => void
  onDeletePress: () => void
}

export const BannerImageCard = observer(function BannerImageCard({ source, selected, ...presses }: Props) {
  return (
    <Section>
      <Touchable
        accessibilityLabel={translate('Supplier_BannerAndIntroductionScreen_Banner_label')}
        onPress={presses.onWatchPress}
      >
        <RemoteImage source={source} style={styles.picture} />
      </Touchable>
      <View style={styles.foot}>
        <CheckBox
          kind="radio"
          checked={selected}
          label={translate('minisite_show_banner')}
          style={styles.choice}
          onPress={presses.onSelectedPress}
        />
        <ImageButton
          icon={images.icon.delete}
          accessibilityLabel={translate('lang_delete')}
          style={styles.delete}
          onPress={presses.onDeletePress}
        />
      </View>
    </Section>
  )
})

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 2.5 },
  foot: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: AppDimens.space_small },
  choice: { flex: 1 },
  delete: { width: 44, height: 44, marginRight: -AppDimens.space_min },
})
