import type { ImageSource } from 'expo-image'
import { Image } from 'react-native'
import * as AppColors from '../AppColors'

/** What expo-image takes, with the colour that `Picture` gives it where a screen names none. */
export type PictureSource = number | (ImageSource & { tintColor?: string })

const painted = (tintColor: string) => (picture: PictureSource) => {
  const source = typeof picture === 'number' ? Image.resolveAssetSource(picture) : picture
  return { ...source, tintColor } as PictureSource
}

export const ink = painted(AppColors.textBlack)
export const grey = painted(AppColors.textLabel)
export const pale = painted(AppColors.lightGrey)
export const white = painted(AppColors.white)
export const blue = painted(AppColors.baseColor)
export const red = painted(AppColors.red)
export const amber = painted(AppColors.yellow)
export const green = painted(AppColors.green)

/** A picture that brings its own colours. */
export const own = (picture: PictureSource) => picture

export const asFunction = (picture: PictureSource) => () => picture

/** A group of pictures, each read when it is first asked for: the start needs a dozen of some six hundred. */
export function onFirstUse<Pictures extends Record<string, () => unknown>>(pictures: Pictures) {
  const read: Record<string, unknown> = {}
  const get = (_: Pictures, name: string) => {
    if (!(name in read)) read[name] = pictures[name]?.()
    return read[name]
  }
  return new Proxy(pictures, { get }) as unknown as { [Name in keyof Pictures]: ReturnType<Pictures[Name]> }
}
