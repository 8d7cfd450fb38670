/*
 * Draws an article as native text and pictures. The source is cut into blocks, each block into
 * alternating texts and pictures, and each text into marked spans. The whole article travels down
 * beside every block, because a pressed picture gathers the article's other pictures for the
 * viewer. A picture that waits is loaded by a press and can be browsed once it no longer waits.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'
import { usePicture } from '@/components/media/usePicture'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { isKnownPicture } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { openLink } from '@/platform/links'
import { type ArticleBlock, articleBlocks, readMarks, splitPictures } from './articleBlocks'
import { Divider } from './Divider'

/** What an article or a description says, with its headings, lists and pictures, which fill the screen at a press. */
export function ArticleBody({ text }: { text: string }) {
  return (
    <View style={styles.body}>
      {articleBlocks(text).map((block, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an article does not change
        <Block key={index} block={block} article={text} />
      ))}
    </View>
  )
}

interface BlockProps {
  block: ArticleBlock
  article: string
}

function Block({ block: { kind, text, place }, article }: BlockProps) {
  if (kind === 'line') return <Divider />
  const isItem = kind === 'bullet' || kind === 'number'
  // Pieces alternate: texts at even places, picture addresses at odd ones. A text, a picture and a
  // text thus have places 0, 1 and 2. Blank texts, as between two adjoining pictures, draw
  // nothing.
  const content = splitPictures(text).map((piece, index) => {
    // biome-ignore lint/suspicious/noArrayIndexKey: pieces repeat
    if (index % 2) return <ArticlePicture key={index} address={piece} article={article} />
    // biome-ignore lint/suspicious/noArrayIndexKey: pieces repeat
    return piece.trim() ? <Marked key={index} text={piece.trim()} kind={kind} /> : null
  })
  // Only list items get a marker beside their content: a place of 3 gives "3.", and an item
  // without a place gets a bullet.
  if (!isItem) return content
  return (
    <View style={styles.item}>
      <Text style={styles.text}>{place ? `${place}.` : '•'}</Text>
      <View style={styles.content}>{content}</View>
    </View>
  )
}

/**
 * Relies on the same alternation as Block, and keeps the addresses in reading order. It parses the
 * article anew, but only when a picture is pressed.
 */
const picturesIn = (article: string) =>
  articleBlocks(article).flatMap(({ text }) => splitPictures(text).filter((_, index) => index % 2))

interface PictureProps {
  address: string
  article: string
}

/** As wide as the text, and whole: a screen that it would not fit on shows its middle. */
const ArticlePicture = observer(function ArticlePicture({ address, article }: PictureProps) {
  // Holds room of a likely shape until the picture has loaded and its real proportions are known.
  const [aspectRatio, setAspectRatio] = useState(16 / 9)
  const picture = usePicture(address)
  const browse = () => {
    // Those that wait to be asked for do not load because their neighbour fills the screen.
    const shown = picturesIn(article).filter((other) => other === address || isKnownPicture(other))
    // The pressed address passes the filter by itself, so indexOf finds it. Where an address
    // occurs twice in the article, the viewer is given the place of the first.
    BrowseImages(shown, shown.indexOf(address))
  }
  return (
    <Touchable
      accessibilityLabel={translate(picture.waits ? 'lang_show_picture' : 'lang_picture')}
      onPress={picture.waits ? picture.load : browse}
    >
      <RemoteImage
        source={picture.address}
        style={[styles.picture, { aspectRatio }]}
        onLoad={({ source: { width, height } }) => {
          // A side of 0 would give a useless ratio, so the former one stays. A picture of 1200 by
          // 800 gets 1.5.
          if (width && height) setAspectRatio(width / height)
        }}
      >
        {picture.waits && <Text style={styles.offer}>{translate('lang_show_picture')}</Text>}
      </RemoteImage>
    </Touchable>
  )
})

/** Only web pages and mail open: an article must not reach into the phone. */
const isOpen = (address = '') => /^(https?|mailto):/i.test(address)

interface MarkedProps {
  text: string
  kind: ArticleBlock['kind']
}

const Marked = ({ text, kind }: MarkedProps) => (
  <Text
    style={looks[kind]}
    selectable
    accessibilityRole={kind === 'title' || kind === 'heading' ? 'header' : undefined}
  >
    {readMarks(text).map(({ text: piece, isStrong, isSlanted, address = '' }, index) => {
      // A piece without an address, or with another scheme such as tel:, stays readable but gets
      // no link colour, role or press. Its bold or slanted look remains.
      const leadsOn = isOpen(address)
      return (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: pieces repeat
          key={index}
          accessibilityRole={leadsOn ? 'link' : undefined}
          style={[isStrong && styles.strong, isSlanted && styles.slanted, leadsOn && styles.link]}
          onPress={leadsOn ? () => void openLink(address) : undefined}
        >
          {piece}
        </Text>
      )
    })}
  </Text>
)

/**
 * Used by the item markers as well as by the texts, so that a bullet or number lines up with the
 * first line beside it.
 */
const text = { fontSize: 14, lineHeight: 24, color: AppColors.textBlack }
const strong = { fontWeight: AppDimens.weight_700 } as const

const styles = StyleSheet.create({
  body: { gap: MySize(14) },
  text,
  strong,
  slanted: { fontStyle: 'italic' },
  item: { flexDirection: 'row', gap: AppDimens.space_min, marginVertical: -MySize(4) },
  content: { flex: 1, gap: AppDimens.space_min },
  link: { color: AppColors.baseColor },
  offer: { ...textSmallGrey, position: 'absolute', bottom: AppDimens.space_small, alignSelf: 'center' },
  picture: { width: '100%', maxHeight: AppDimens.height, borderRadius: 4 },
})

/**
 * Looked up by the kind of a block, so each kind needs an entry. `line` may stay empty, as Block
 * draws a Divider for it before any text is reached.
 */
const looks = StyleSheet.create({
  text,
  bullet: text,
  number: text,
  line: {},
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
