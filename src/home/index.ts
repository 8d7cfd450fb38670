export { getLines, openTask, setLinesAtHome } from './businesses'
export { HomeStore } from './HomeStore'
export * from './notices'
export { restoreHome } from './restoreHome'
