/** What the start does: the lines of business take their places in the home tab, in chats and notifications. */
export { connectLines, lines } from '@/app/lines'
