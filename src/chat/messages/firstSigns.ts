/** By characters: half an emoji is none. */
export const firstSigns = (text: string, most: number) => [...text.slice(0, 2 * most)].slice(0, most).join('')
