/** What fades out in a browser may stay there for good, above all pages. */
export const exiting = () => undefined
