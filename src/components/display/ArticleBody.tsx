import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { RemoteImage } from '@/components/media/RemoteImage'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { translate } from '@/i18n/translate'
import { openLink } from '@/platform/links'
import { type ArticleBlock, articleBlocks, LINK } from './articleBlocks'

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
  if (kind === 'picture') return <ArticlePicture address={text} onPress={browse} />
  if (kind === 'bullet' || kind === 'number')
    return (
      <View style={styles.bullet}>
        <Text style={styles.text}>{place ? `${place}.` : '•'}</Text>
        <Marked text={text} style={styles.item} />
      </View>
    )
  return <Marked text={text} style={looks[kind]} isHeading={kind === 'title' || kind === 'heading'} />
}

/** As wide as the text, and whole: a screen that it would not fit on shows its middle. */
function ArticlePicture({ address, onPress }: { address: string; onPress(): void }) {
  const [aspectRatio, setAspectRatio] = useState(16 / 9)
  return (
    <Touchable accessibilityLabel={translate('lang_picture')} onPress={onPress}>
      <RemoteImage
        source={address}
        style={[styles.picture, { aspectRatio }]}
        onLoad={({ source: { width, height } }) => {
          if (width && height) setAspectRatio(width / height)
        }}
      />
    </Touchable>
  )
}

/** Only web pages and mail open: an article must not reach into the phone. */
const isOpen = (address = '') => /^(https?|mailto):/i.test(address)

const withLinks = (text: string) =>
  text.split(LINK).map((piece, index, pieces) => {
    // Each link makes two pieces: what it says, and its address.
    if (index % 3 === 2) return null
    const address = index % 3 === 1 ? pieces[index + 1] : undefined
    if (!address || !isOpen(address)) return piece
    return (
      <Text
        // biome-ignore lint/suspicious/noArrayIndexKey: pieces repeat
        key={index}
        accessibilityRole="link"
        style={styles.link}
        onPress={() => void openLink(address)}
      >
        {piece}
      </Text>
    )
  })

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
        {withLinks(piece)}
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
  link: { color: AppColors.baseColor },
  picture: { width: '100%', maxHeight: AppDimens.height, borderRadius: 4 },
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
