/*
 * Supplies samples of the stars and of the review page that work without a server or real
 * navigation. The review page gets a real store, so it can be filled in, but its `send` just
 * answers with success.
 */
import { type ReactElement, useState } from 'react'
import { View } from 'react-native'
import { Stars } from '@/components/display/Stars'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { Section } from '@/kit/page/Section'
import { PartyCard } from '@/kit/record/PartyCard'
import { ReviewPage } from './ReviewPage'
import { ReviewStore } from './ReviewStore'

const nothing = () => {}
/**
 * The cast hides that there are only these four methods; a sample that calls another one would
 * fail.
 */
const navigation = {
  goBack: nothing,
  replace: nothing,
  // Answers a function, as callers expect one to end the listening with.
  addListener: () => nothing,
  isFocused: () => true,
} as unknown as ScreenNavigation

function Review() {
  const [store] = useState(
    () =>
      new ReviewStore({
        about: {},
        send: async () => ({ errorCode: 0 }),
        sent: { onButtonPress: nothing },
      }),
  )
  return (
    <View style={{ height: 760, marginHorizontal: -12 }}>
      <ReviewPage store={store} navigation={navigation}>
        <PartyCard name="Lion City Bunkers" logo={`${SOURCE_URL}/pictures/scene/144/96/3.svg`} />
      </ReviewPage>
    </View>
  )
}

export const samples: Record<string, () => ReactElement> = {
  Stars: () => (
    <Section padded>
      {[0, 2.5, 4.3, 5].map((rating) => (
        <Stars key={rating} value={rating} />
      ))}
    </Section>
  ),
  ReviewPage: Review,
}
