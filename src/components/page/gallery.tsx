/*
 * Builds samples of the page components, keyed by the names of what they show. Promises made here
 * stand where requests would be: one that does not settle, ready results and timed pauses, so the
 * samples reach their loading, failed, empty or filled state without a server. The sample of the
 * offline bar works differently, by switching the shared AppStatusStore while it is mounted.
 */
import { type ReactElement, useEffect, useState } from 'react'
import { Text, View } from 'react-native'
import { InfoRow } from '@/components/display/InfoRow'
import { images } from '@/components/look/images'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { Result } from '@/core/request/ErrorCode'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import ComingSoonScreen from './ComingSoonScreen'
import { EmptyView, NoConnectionView, NoResultView, RequestErrorView } from './EmptyView'
import { Loaded } from './Loaded'
import { LoadState } from './LoadState'
import { NetworkErrorBar } from './NetworkErrorBar'
import NoFunctionScreen from './NoFunctionScreen'
import { PageContainer } from './PageContainer'
import { Room } from './Room'
import SendingEnquirySuccessScreen from './SendingEnquirySuccessScreen'

const nothing = () => {}
/**
 * Holds goBack alone; the cast hides that from the type checker, so a sample that called another
 * navigation method would throw.
 */
const navigation = { goBack: nothing } as unknown as ScreenNavigation
const screen = { navigation, route: { params: undefined } }
/**
 * Answers true because RefreshScrollView takes a promise of undefined for a failure and would show
 * the error notice.
 */
const pause = (time: number) => new Promise((resolve) => setTimeout(() => resolve(true), time))

function Offline() {
  // The bar draws nothing while the server counts as reachable. The store is shared with the rest
  // of the application, so the cleanup has to set it back.
  useEffect(() => {
    AppStatusStore.setServerReachable(false)
    return () => AppStatusStore.setServerReachable(true)
  }, [])
  return (
    <View style={{ height: 200 }}>
      <Text>A screen that keeps what it has shown.</Text>
      <NetworkErrorBar />
    </View>
  )
}

/**
 * Keeps the sample that awaits it in its loading state.
 */
const never = new Promise<never>(() => {})

function State({ answer }: { answer: Promise<Result<string>> }) {
  // The initialiser makes one Loaded per mount. Made anew on each render, it would change the
  // dependency below and load again each time.
  const [port] = useState(() => new Loaded(() => answer))
  // `void` drops what load returns, since an effect may return nothing but a cleanup function.
  useEffect(() => void port.load(), [port])
  return (
    <View style={{ minHeight: 80 }}>
      <LoadState store={port}>{(name) => <InfoRow textLeft="Port" textRight={name} />}</LoadState>
    </View>
  )
}

/**
 * Functions, so no element is made before its sample is called for. The three refreshing pages end
 * differently: the first has a child to show, the second's promise rejects, and the third answers
 * true after 500 ms but has no child, so its notice rises by 40 with a refresh button.
 */
export const samples: Record<string, () => ReactElement> = {
  EmptyView: () => (
    <>
      <EmptyView
        icon={images.icon.icon_im_conversation_list_empty}
        title="No messages yet"
        text="Write to a supplier from any of their pages."
        action="Find suppliers"
        onAction={nothing}
      />
      <EmptyView icon={images.icon.refresh} title="No reviews yet" />
    </>
  ),
  'RequestErrorView, NoResultView': () => (
    <>
      <RequestErrorView onPress={nothing} />
      <NoResultView desc="Try another name, or fewer letters." />
    </>
  ),
  NoConnectionView: () => <NoConnectionView onPress={nothing} />,
  'Loaded, LoadState': () => (
    <>
      <State answer={never} />
      <State answer={Promise.resolve({ errorCode: 7, errorMessage: 'This port is closed.' })} />
      <State answer={Promise.resolve({ errorCode: 0 })} />
      <State answer={Promise.resolve({ errorCode: 0, data: 'Singapore' })} />
    </>
  ),
  // Room reads nothing of its store but isAwaited, so a plain object will do.
  Room: () => <Room store={{ isAwaited: true }} height={110} />,
  NetworkErrorBar: () => <Offline />,
  'PageContainer, RefreshScrollView': () => (
    <View style={{ height: 500 }}>
      <PageContainer refreshing onRefresh={() => pause(1500)}>
        <InfoRow textLeft="Pull down" textRight="to refresh" />
      </PageContainer>
      <PageContainer useEmptyView onRefresh={() => Promise.reject(new Error('offline'))} refreshing />
      <PageContainer
        useEmptyView
        emptyButton={null}
        emptyHeight={40}
        onRefresh={() => pause(500).then(() => true)}
        refreshing
      />
    </View>
  ),
  NoFunctionScreen: () => <NoFunctionScreen {...screen} />,
  ComingSoonScreen: () => <ComingSoonScreen {...screen} />,
  SendingEnquirySuccessScreen: () => (
    <SendingEnquirySuccessScreen
      navigation={navigation}
      route={{
        params: {
          header: 'Enquiry',
          title: 'Sent successfully',
          subtitle: 'The suppliers have your enquiry.',
          showHint: true,
          hintText: 'They usually answer within 48 hours.',
          buttonText: 'View my enquiry',
          onButtonPress: nothing,
          lineText: 'Back to the home page',
          showLeft: true,
        },
      }}
    />
  ),
}
