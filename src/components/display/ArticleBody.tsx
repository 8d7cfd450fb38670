import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { RemoteImage } from '@/components/media/RemoteImage'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { translate } from '@/i18n/translate'
import { type ArticleBlock, articleBlocks } from './articleBlocks'

/** What an article or a description says, with its headings, lists and pictures, which fill the screen at a press. */
export function ArticleBody({ text }: { text: string }) {
  const blocks = articleBlocks(text)
  const pictures = blocks.filter(({ kind }) => kind === 'picture')
  return (
    <View style={styles.body}>
      {blocks.map((block, index) => (
        <Block
          // biome-ignore lint/suspicious/noArrayIndexKey: an article does not change
          key={index}
          block={block}
          browse={() =>
            BrowseImages(
              pictures.map((picture) => picture.text),
              pictures.indexOf(block),
            )
          }
        />
      ))}
    </View>
  )
}

function Block({ block: { kind, text, place }, browse }: { block: ArticleBlock; browse(): void }) {
  if (kind === 'picture')
    return (
      <Touchable accessibilityLabel={translate('lang_picture')} onPress={browse}>
        <RemoteImage source={text} style={styles.picture} />
      </Touchable>
    )
  if (kind === 'bullet' || kind === 'number')
    return (
      <View style={styles.bullet}>
        <Text style={styles.text}>{place ? `${place}.` : '•'}</Text>
        <Marked text={text} style={styles.item} />
      </View>
    )
  return <Marked text={text} style={looks[kind]} isHeading={kind === 'title' || kind === 'heading'} />
}

interface MarkedProps {
  text: string
  style: object
  isHeading?: boolean
}

/** Every other piece stands between two pairs of asterisks. */
const Marked = ({ text, style, isHeading }: MarkedProps) => (
  <Text style={style} selectable accessibilityRole={isHeading ? 'header' : undefined}>
    {text.split('**').map((piece, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: pieces repeat
      <Text key={index} style={index % 2 ? styles.strong : undefined}>
        {piece}
      </Text>
    ))}
  </Text>
)

const text = { fontSize: 14, lineHeight: 24, color: AppColors.textBlack }
const strong = { fontWeight: AppDimens.weight_700 } as const

const styles = StyleSheet.create({
  body: { gap: MySize(14) },
  text,
  strong,
  bullet: { flexDirection: 'row', gap: AppDimens.space_min, marginVertical: -MySize(4) },
  item: { ...text, flex: 1 },
  picture: { width: '100%', aspectRatio: 16 / 9, borderRadius: 4 },
})

const looks = StyleSheet.create({
  text,
  title: { ...text, ...strong, fontSize: 22, lineHeight: 30 },
  heading: { ...text, ...strong, fontSize: AppDimens.font_size_middle },
  quote: {
    ...text,
    paddingLeft: AppDimens.space_small,
    borderLeftWidth: 3,
    borderColor: AppColors.lineBlue,
    color: AppColors.textLabel,
  },
})
