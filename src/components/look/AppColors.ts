// The palette. Text is drawn in ink, slate, stone, blue, signal, ochre or green: they keep a contrast of 4.5 on
// white and on the page's grey.
const navy = '#0B2240'
const blue = '#0A6EBD'
const sky = '#5FB0E8'
const ice = '#E6F1FA'

const ink = '#14263A'
const slate = '#46586B'
const stone = '#5F6F82'
const mist = '#9AA8B6'
const fog = '#CBD5DE'
const haze = '#E3E9EF'
const page = '#F2F5F8'
const snow = '#FFFFFF'

/** Money, urgency and what went wrong. */
const signal = '#C8401A'
const ochre = '#A8540A'
const amber = '#F2A33A'
const cream = '#FFF4E0'

const sea = '#0E7C4F'
const mint = '#E3F4EB'

// Brand
export const baseColor = blue
export const tintColor = blue
export const blueColor = blue
export const blueColor1 = blue
export const darkBlue = navy
export const brightBlue = sky
export const lightBlue = ice
export const lightBlue2 = sky
export const lightBlue6 = ice
export const lineBlue = sky
export const lineBlue1 = '#B9D9F0'
export const extraColor = stone

// Other hues
export const red = signal
export const redColor = signal
export const redPoint = signal
export const asteriskRed = signal
export const onSaleTag = signal
export const lightRed = '#FEF3EF'
export const orange = ochre
export const darkYellow = ochre
export const yellow = amber
export const btnYellow = amber
export const green = sea
export const lightGreen = mint
export const lightGreen2 = sea

// Neutrals, dark to light
export const white = snow
export const black = ink
export const black1 = ink
export const darkBlack = ink
export const grey1 = ink
export const grey2 = slate
export const darkGrey = slate
export const drakGrey = slate
export const grey3 = stone
export const grey4 = stone
export const grey5 = stone
export const grey6 = slate
export const gray5 = stone
export const gray6 = slate
export const grey7 = stone
export const grey8 = mist
export const lightGrey = mist
export const lightGrey8 = fog
export const lightGrey1 = haze
export const grey12 = haze
export const grey14 = haze
export const grey9 = page
export const grey11 = page
export const grey13 = page
export const grey15 = page
export const grey16 = page
export const lightGreyHeader = page
export const backgroundGrey = page
/** A control that cannot be used now. */
export const unableColor = '#BFBFBF'

// Texts
export const textBlack = ink
export const textColor = ink
export const textLabel = stone
export const labelColor = slate
export const placeholderColor = stone
export const emailColor = blue
export const noteColor = ochre
export const errorText = signal
export const errorColor = signal
export const textWhite40 = 'rgba(255, 255, 255, 0.4)'
/** Behind the text of a field that cannot be changed. */
export const textHolder = page

// Lines and borders
export const line = haze
export const lineGrey = haze
export const lineGrey1 = haze
export const border = fog
export const borderColor = haze
export const borderColor1 = fog

// Backgrounds and overlays
export const background = page
export const background2 = snow
export const backgroundColor = page
export const tabIconDefault = page
export const blackAlpha = 'rgba(11, 34, 64, 0.18)'
export const whiteAlpha = 'rgba(255, 255, 255, 0.18)'
export const modalBackdrop = 'rgba(11, 34, 64, 0.55)'
export const guideBackdrop = 'rgba(11, 34, 64, 0.85)'
export const shadow = navy
export const transparent = 'transparent'

/** What lies behind a warning or a note. */
export const noteBackground = cream

// Chart series, readable as text too
export const legendBlue = '#23408E'
export const legendLightBlue = '#0E78BE'
export const legendGreen = sea
export const legendYellow = '#8C6600'
export const legendPurple = '#7A4BB5'
export const legendCyan = '#0B7C7C'

export * as AppColors from './AppColors'
export * as default from './AppColors'
