export const isIOS = false
export const isAndroid = false

export const closeApplication = () => {}

/** A page cannot open the browser's settings; the browser asks again by itself. */
export const openSettings = async () => {}
