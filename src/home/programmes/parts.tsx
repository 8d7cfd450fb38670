import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'

// What the pages of the operator's programmes are made of. Titles and texts are keys.

/** The first thing on the page: its name, its promise, and what to do. */
export const Opening = observer(function Opening({
  title,
  text,
  children,
}: {
  title: string
  text: string
  children: ReactNode
}) {
  return (
    <View style={styles.opening}>
      <Picture source={images.home.home_Mask_Group} contentFit="cover" style={StyleSheet.absoluteFill} />
      <Text style={styles.name} accessibilityRole="header">
        {translate(title)}
      </Text>
      <Text style={styles.promise}>{translate(text)}</Text>
      <View style={styles.buttons}>{children}</View>
    </View>
  )
})

export const Block = observer(function Block({
  title,
  text,
  children,
}: {
  title: string
  text?: string
  children?: ReactNode
}) {
  return (
    <Section title={translate(title)} padded>
      <View style={styles.block}>
        {text && <Text style={styles.text}>{translate(text)}</Text>}
        {children}
      </View>
    </Section>
  )
})

export interface Point {
  icon: PictureSource
  title: string
  text?: string
}

/** Three in a row. */
export const IconGrid = observer(function IconGrid({ points }: { points: readonly Point[] }) {
  return (
    <View style={styles.grid}>
      {points.map(({ icon, title }) => (
        <View key={title} style={styles.cell}>
          <View style={styles.circle}>
            <Picture source={icon} size={26} tintColor={AppColors.baseColor} />
          </View>
          <Text style={styles.label}>{translate(title)}</Text>
        </View>
      ))}
    </View>
  )
})

/** One below the other, each with a sentence. */
export const Points = observer(function Points({ points }: { points: readonly Point[] }) {
  return points.map(({ icon, title, text }) => (
    <View key={title} style={styles.point}>
      <View style={styles.circle}>
        <Picture source={icon} size={26} tintColor={AppColors.baseColor} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{translate(title)}</Text>
        {text && <Text style={textSmallGrey}>{translate(text)}</Text>}
      </View>
    </View>
  ))
})

/** What happens one after the other. */
export const NumberedSteps = observer(function NumberedSteps({ titles }: { titles: readonly string[] }) {
  return titles.map((title, index) => (
    <View key={title} style={styles.step}>
      <Text style={styles.number}>{index + 1}</Text>
      <Text style={[textNormalBlack, styles.texts]}>{translate(title)}</Text>
    </View>
  ))
})

const CIRCLE = 48
const NUMBER = 26

const styles = StyleSheet.create({
  opening: {
    gap: AppDimens.space_small,
    paddingHorizontal: AppDimens.space,
    paddingVertical: 32,
    backgroundColor: AppColors.darkBlue,
  },
  name: { fontSize: 24, lineHeight: 31, fontWeight: AppDimens.weight_700, color: AppColors.white },
  promise: { fontSize: AppDimens.font_size_normal, lineHeight: 21, color: AppColors.white },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: AppDimens.space_small,
    marginTop: AppDimens.space_min,
  },
  block: { gap: AppDimens.space_small, paddingTop: AppDimens.space_4 },
  text: { ...textNormalGrey, lineHeight: 21 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: AppDimens.space },
  cell: {
    width: '33.3%',
    alignItems: 'center',
    gap: AppDimens.space_6,
    paddingHorizontal: AppDimens.space_4,
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    backgroundColor: AppColors.lightBlue,
  },
  label: { ...textNormalBlack, fontSize: AppDimens.font_size_small, textAlign: 'center' },
  point: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
  texts: { flex: 1, gap: AppDimens.space_4 },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  step: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
  number: {
    width: NUMBER,
    overflow: 'hidden',
    borderRadius: NUMBER / 2,
    lineHeight: NUMBER,
    textAlign: 'center',
    fontWeight: AppDimens.weight_700,
    color: AppColors.white,
    backgroundColor: AppColors.baseColor,
  },
})
