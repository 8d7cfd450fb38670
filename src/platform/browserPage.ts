/** What a page must have before the application starts. A phone has it. */
export const completePage = () => {}

export interface OpenScreens {
  /** How many lie above the first one. */
  count: () => number
  goBack: () => void
  /** Tells of each change, until the answer is called. */
  onChange: (listener: () => void) => () => void
}

/** Lets a browser's "Back" close one screen. A phone has its own key and gesture. */
export const followBrowserBack = (_screens: OpenScreens) => () => {}
