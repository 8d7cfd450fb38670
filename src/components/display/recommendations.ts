import { observable, runInAction } from 'mobx'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import type { PictureSource } from '../look/Picture'

/** The way into another business. */
export interface Recommendation {
  title: string
  icon?: PictureSource
  route: RouteFor
  params?: object
}

type Recommend = (business: string) => Recommendation[]

const recommend = observable.box<Recommend>(() => [], { deep: false })

/** Whoever knows all businesses says here what goes with each of them. */
export const setRecommendations = (next: Recommend) => runInAction(() => recommend.set(next))

export const recommendedWith = (business: string) => recommend.get()(business)
