import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { Button } from '@/components/buttons/Button'
import { ImageButton } from '@/components/buttons/ImageButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import type { ChatCard } from '../records'
import { hasPicture, isProduct } from './CardBubble'
import { CardPortsRow } from './CardPortsRow'

interface CardPreviewProps {
  data: ChatCard
  onSend: () => void
  onDismiss: () => void
}

/** The business record that the chat was opened from. The user decides whether the other side gets its card. */
export const CardPreview = observer(function CardPreview({ data, onSend, onDismiss }: CardPreviewProps) {
  const { title, subTitle, image, content } = data
  const heading = isProduct(data) ? title?.text : subTitle?.text
  const [label, value] = content?.[0] ?? []
  const fact = label ? labelled(label, value || EMPTY_PLACEHOLDER) : value
  const line = isProduct(data) ? subTitle?.text || EMPTY_PLACEHOLDER : fact
  return (
    <View style={styles.box}>
      {hasPicture(data) && (
        <PlaceholderImage
          source={image}
          placeholder={images.im.im_message_card_placeholder()}
          style={styles.picture}
        />
      )}
      <View style={styles.texts}>
        {heading ? (
          <Text style={styles.heading} numberOfLines={1}>
            {heading}
          </Text>
        ) : (
          <CardPortsRow ports={subTitle?.ports} />
        )}
        {line ? (
          <Text style={styles.line} numberOfLines={1}>
            {line}
          </Text>
        ) : null}
      </View>
      <Button title={translate('IM_Send')} theme="FLEX" style={styles.send} onPress={onSend} />
      <ImageButton
        icon={images.icon.modal_close}
        accessibilityLabel={translate('Close')}
        imageStyle={styles.close}
        onPress={onDismiss}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: MySize(12),
    marginBottom: 8,
    padding: 10,
    borderRadius: 12,
    backgroundColor: AppColors.white,
    boxShadow: '0 2px 10px rgba(11, 34, 64, 0.08)',
  },
  picture: { width: MySize(44), height: MySize(44), borderRadius: 6 },
  texts: { flex: 1, gap: 4 },
  heading: {
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  line: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  send: { minHeight: 32 },
  close: { width: 20, height: 20 },
})
