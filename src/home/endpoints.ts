export * from '@/core/settings/endpoints/homeLists'

// The home screen, search and news.

export const getHomeDataNew = 'home/data'
export const getHomeMyTasksInfo = 'home/tasks'
export const activityPage = 'home/activities'
export const mallProductCustomRecommend = 'home/ship-supply/recommended'

export const homeSearch = 'search'
export const searchCount = 'search/count'
export const searchSuggest = 'search/suggestions'
export const searchHot = 'search/popular'
export const accurateMatch = 'search/exact'

export const news = 'news'
export const newsSearch2 = 'news/search'
export const newsHistory = 'news/viewed'

export const getNews = 'home/news'
