import { Platform } from 'react-native'
import { channels, isChineseEdition } from '@/core/settings/deployment'
import { applicationVersion, phoneModel } from '@/platform/model'
import { barInsets, hairline, windowSize } from '@/platform/screen'
import * as system from '@/platform/system'

export const isIOS = () => system.isIOS
export const isAndroid = () => system.isAndroid

/** The client channel, which every request names. */
export const CLIENT = Platform.select({ ...channels, default: channels.web })
export const getClient = () => CLIENT
export const isChinaChannel = () => isChineseEdition

export const getPlatform = () => Platform.OS

/** Phones without a home button; screens leave room for the bar at their bottom. */
export const isIphoneX = () => system.isIOS && barInsets.bottom > 0
export const isIphone12 = () => phoneModel.startsWith('iPhone 12')

export const getScreenWidth = () => windowSize().width
export const getScreenHeight = () => windowSize().height
export const getStatusBarHeight = () => barInsets.top
export const getNavBarHeight = () => (system.isIOS ? 44 : 56)
export const getBottomMargin = () => barInsets.bottom
export const getLineWidthOrHeight = () => hairline

export const getApplicationVersionName = () => applicationVersion
