/** How a view goes, where the system takes it away afterwards. */
export const exiting = <Animation>(animation: Animation): Animation | undefined => animation
