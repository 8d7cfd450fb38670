/** For lines of business that draw in it. */
export { default as ChatScreen } from '@/chat/conversation/ChatScreen'
