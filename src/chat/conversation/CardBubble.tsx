import { observer } from 'mobx-react-lite'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { DashedLine } from '@/components/display/Divider'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { usePicture } from '@/components/media/usePicture'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { translate } from '@/i18n/translate'
import { CARD_MESSAGE_WIDTH } from '../bubbleSizes'
import { CARD_MESSAGE_TEMPLATES, NO_NEED_IMAGE_TMPLATE_CODES } from '../ChatConstants'
import { cardOfLine } from '../lines'
import type { ChatCard } from '../records'
import { CardPortsRow } from './CardPortsRow'
import type { BubbleProps } from './MessageContent'
import { navigateByTemplateMessage, recordOf } from './navigateByTemplateMessage'

export const isProduct = ({ code = '' }: ChatCard) => CARD_MESSAGE_TEMPLATES.includes(code)
export const hasPicture = ({ code = '' }: ChatCard) => !NO_NEED_IMAGE_TMPLATE_CODES.includes(code)

/** A business record that is talked about. A press opens it, where the card says which one it is, and loads its picture. */
export const CardBubble = observer(function CardBubble({ message, isHistory, onLongPress }: BubbleProps) {
  const { ext = {} } = message
  const picture = usePicture(ext.image)
  const card = { ...ext, image: picture.address }
  const leadsOn = recordOf(card, message) !== undefined
  const isButton = leadsOn || picture.waits
  const press = () => {
    picture.load()
    if (leadsOn) navigateByTemplateMessage(ext, message)
  }
  return (
    <Pressable
      accessible={isButton}
      accessibilityRole={isButton ? 'button' : undefined}
      tabIndex={isButton ? 0 : -1}
      style={[styles.card, isHistory && styles.history]}
      onPress={isButton ? press : undefined}
      onLongPress={onLongPress}
    >
      {isProduct(card) ? <Product card={card} /> : <Record card={card} />}
    </Pressable>
  )
})

function Product({ card: { image, title, subTitle } }: { card: ChatCard }) {
  return (
    <>
      <PlaceholderImage
        source={image}
        placeholder={images.im.im_message_card_placeholder()}
        style={styles.large}
      />
      <View style={styles.caption}>
        <Text style={styles.productName} numberOfLines={2}>
          {title?.text}
        </Text>
        <Text style={styles.price} numberOfLines={2}>
          {subTitle?.text}
        </Text>
      </View>
    </>
  )
}

const Record = observer(function Record({ card }: { card: ChatCard }) {
  const { title, subTitle, image, content = [] } = card
  const step = cardOfLine(card.code)?.step?.(card)
  return (
    <View style={styles.record}>
      {title?.text ? (
        <>
          <Text style={styles.title} numberOfLines={1}>
            {title.text}
          </Text>
          <DashedLine />
        </>
      ) : null}
      <View style={styles.head}>
        {subTitle?.text ? (
          <>
            {hasPicture(card) && (
              <PlaceholderImage
                source={image}
                placeholder={images.im.im_message_card_placeholder_s()}
                style={styles.small}
              />
            )}
            <Text style={styles.subTitle} numberOfLines={3}>
              {subTitle.text}
            </Text>
          </>
        ) : (
          <CardPortsRow ports={subTitle?.ports} />
        )}
      </View>
      <DashedLine />
      <View style={styles.facts}>
        {content.map(([label, value], index) =>
          label || value ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
            <View key={index} style={styles.fact}>
              <Text style={styles.label} numberOfLines={1}>
                {label ? `${label}: ` : ''}
              </Text>
              <Text style={styles.value} numberOfLines={1}>
                {value || EMPTY_PLACEHOLDER}
              </Text>
            </View>
          ) : null,
        )}
      </View>
      {step && (
        <View style={[styles.step, step.isMain && styles.mainStep]}>
          <Text style={[styles.stepText, step.isMain && styles.mainStepText]}>{translate(step.key)}</Text>
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    width: CARD_MESSAGE_WIDTH,
    borderRadius: 12,
    backgroundColor: AppColors.white,
    overflow: 'hidden',
  },
  history: { borderWidth: 1, borderColor: AppColors.background },
  large: { width: '100%', aspectRatio: 1 },
  caption: { gap: 4, padding: 12 },
  productName: {
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  price: { fontSize: AppDimens.font_size_normal, color: AppColors.red },
  record: { paddingHorizontal: 12, paddingVertical: 10 },
  title: { marginBottom: 8, fontSize: MySize(13), color: AppColors.grey2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: MySize(52), paddingVertical: 8 },
  small: { width: MySize(42), height: MySize(42), borderRadius: 6 },
  subTitle: {
    flex: 1,
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  facts: { gap: 6, paddingTop: 8 },
  fact: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  // A long value leaves it its room.
  label: {
    flexShrink: 0,
    maxWidth: '60%',
    fontSize: AppDimens.font_size_small,
    color: AppColors.placeholderColor,
  },
  value: { flexShrink: 1, fontSize: AppDimens.font_size_small, color: AppColors.grey2 },
  step: {
    alignItems: 'center',
    marginTop: 12,
    paddingVertical: 5,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: AppColors.border,
  },
  mainStep: { borderColor: AppColors.baseColor, backgroundColor: AppColors.baseColor },
  stepText: { fontSize: AppDimens.font_size_small, color: AppColors.textBlack },
  mainStepText: { color: AppColors.white },
})
