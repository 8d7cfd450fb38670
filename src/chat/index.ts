export * from './ChatListStore'
