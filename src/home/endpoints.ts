// The home screen, search and news.

import { get, named, post } from '@/core/settings/operations'

export const paths = named({
  getHomeMyTasksInfo: get('general', 'home/tasks'),
  activityPage: post('base', 'home/activities'),

  homeSearch: post('base', 'search'),
  searchCount: post('base', 'search/count'),
  searchSuggest: post('base', 'search/suggestions'),
  searchHot: post('base', 'search/popular'),
  accurateMatch: post('base', 'search/exact'),

  news: get('general', 'news'),
  newsSearch2: post('base', 'news/search'),
  newsHistory: post('base', 'news/viewed'),

  getNews: post('general', 'home/news'),
})
