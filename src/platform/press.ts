/** A phone takes no focus away by a press that has only begun. */
export const pressOver = async () => {}
