import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import {
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { ClickUtil } from '@/common/ClickUtil'
import { Button } from '@/components/buttons/Button'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { icon as icons } from '@/components/look/images/firstScreen'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { useRetry } from '@/components/media/useRetry'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'

export interface EmptyViewProps {
  icon?: PictureSource
  title?: string
  text?: string
  /** The title of its button. */
  action?: string
  onAction?: () => void
  /** Says that a request failed, where no other picture or text is given. */
  failed?: boolean
  /** Takes presses beside the button too: 0 is the picture, 1 the texts. */
  onPress?: (part: 0 | 1) => void
  style?: StyleProp<ViewStyle>
  iconStyle?: StyleProp<ImageStyle>
  textStyle?: StyleProp<TextStyle>
  /** Below its texts. */
  children?: ReactNode
}

/** Screen readers and the keyboard have the button. */
const aside = { accessible: false, tabIndex: -1 } as const

/** Stands where there is nothing to show, and says why. It fills the room it is given. */
export const EmptyView = observer(function EmptyView({
  failed,
  icon = failed ? icons.serverError : icons.noResult,
  title = failed ? translate('lang_Request_error_please_retry') : undefined,
  text,
  action,
  onAction,
  onPress,
  style,
  iconStyle,
  textStyle,
  children,
}: EmptyViewProps) {
  // Drawings bring their own colours; an icon would be clumsy in their size.
  const isIcon = typeof icon === 'object' && icon.tintColor !== undefined
  useEffect(() => {
    if (failed && title) Toast.leaveToPage(title)
  }, [failed, title])
  return (
    <View style={[styles.view, style]}>
      <View style={styles.above} />
      <Pressable {...aside} disabled={!onPress} onPress={() => onPress?.(0)}>
        <Picture source={icon} style={[isIcon ? styles.icon : styles.drawing, iconStyle]} />
      </Pressable>
      <Pressable {...aside} disabled={!onPress} style={styles.texts} onPress={() => onPress?.(1)}>
        {title ? <Text style={[styles.title, textStyle]}>{title}</Text> : null}
        {text ? <Text style={title ? styles.text : [styles.title, textStyle]}>{text}</Text> : null}
      </Pressable>
      {children}
      {action && onAction ? (
        <Button theme="SECONDARY_BUTTON" title={action} style={styles.action} onPress={() => onAction()} />
      ) : null}
      <View style={styles.below} />
    </View>
  )
})

export interface RequestErrorViewProps
  extends Pick<EmptyViewProps, 'icon' | 'title' | 'onPress' | 'style' | 'iconStyle' | 'textStyle'> {}

/** A request failed, or found nothing; `onPress` tries again. */
export const RequestErrorView = observer(function RequestErrorView({
  title,
  ...view
}: RequestErrorViewProps) {
  const { onPress } = view
  useRetry(Boolean(onPress), () => onPress?.(1))
  return (
    <EmptyView
      {...view}
      failed
      title={title || undefined}
      action={onPress && translate('refresh')}
      onAction={() => onPress?.(1)}
    />
  )
})

export interface NoResultViewProps extends Pick<EmptyViewProps, 'title' | 'style'> {
  iconImageSource?: PictureSource
  imageStyle?: StyleProp<ImageStyle>
  desc?: string
  /** Looks again; without it there is no button. */
  onRefresh?: () => void
}

export const NoResultView = observer(function NoResultView({
  title = translate('lang_text_noresult'),
  iconImageSource,
  imageStyle,
  desc,
  onRefresh,
  style,
}: NoResultViewProps) {
  return (
    <EmptyView
      icon={iconImageSource}
      iconStyle={imageStyle}
      title={title}
      text={desc}
      action={onRefresh && translate('refresh')}
      onAction={onRefresh}
      style={style}
    />
  )
})

export interface NoConnectionViewProps {
  /** Loads again; without it there is no button. */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

export const NoConnectionView = observer(function NoConnectionView({
  onPress,
  style,
}: NoConnectionViewProps) {
  return (
    <EmptyView
      icon={icons.serverError}
      title={translate('SS_no_connection')}
      text={translate('SS_no_connection_subTitle')}
      action={onPress && translate('SS_reload_data')}
      onAction={() => onPress && ClickUtil(onPress)}
      style={style}
    />
  )
})

const styles = StyleSheet.create({
  view: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_min,
    padding: AppDimens.space_huge,
  },
  // The eye takes what is a little above the middle for the middle.
  above: { flexGrow: 2, marginBottom: -AppDimens.space_min },
  below: { flexGrow: 3, marginTop: -AppDimens.space_min },
  drawing: { width: AppDimens.MySize(180), height: AppDimens.MySize(120) },
  icon: { width: 48, height: 48 },
  texts: { alignItems: 'center', gap: AppDimens.space_4 },
  title: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  text: {
    maxWidth: AppDimens.MySize(280),
    textAlign: 'center',
    fontSize: AppDimens.font_size_normal,
    lineHeight: AppDimens.font_size_normal * 1.45,
    color: AppColors.textLabel,
  },
  action: { minWidth: AppDimens.MySize(140), marginTop: AppDimens.space_small },
})
