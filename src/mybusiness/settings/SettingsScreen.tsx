import { observer } from 'mobx-react-lite'
import { Suspense, useState } from 'react'
import { signedIn } from '@/account'
import { getApplicationVersionName } from '@/common/device'
import { FieldRow } from '@/components/inputs/FieldRow'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Loaded } from '@/components/page/Loaded'
import { getLanguage } from '@/core/language/language'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { AppDownloadModule, askForRelease, HomeStore, installsReleases, ReleaseAlert } from '@/home'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { AutoDownloadRow } from './AutoDownloadRow'

/** What the user prefers, and whether there is a newer version of the application. */
export default observer(function SettingsScreen({ navigation }: ScreenProps) {
  const [newest] = useState(() => new Loaded(askForRelease, AppDownloadModule.startAutoDownload))
  const [isOffered, setOffered] = useState(false)
  useRefresh(newest.load, onOpen)

  const release = newest.data?.version ? newest.data : undefined
  const language = HomeStore.languageList.find(({ dicKey }) => dicKey === getLanguage())
  const openAsUser = async (page: RouteFor) => {
    if (await signedIn()) navigation.navigate(page)
  }
  return (
    <RecordPage title={translate('ME_mybusiness_index_MySettings_title')} navigation={navigation}>
      <Section>
        <FieldRow
          frame="line"
          value={translate('SS_address_list')}
          onPress={() => void openAsUser('AddressListScreen')}
        />
        <FieldRow
          frame="line"
          value={translate('COMuage')}
          extra={language?.display}
          onPress={() => navigation.navigate('LanguageScreen')}
        />
        <FieldRow
          frame="line"
          value={translate('ME_account_AccountConfig_Subscription_title')}
          onPress={() => void openAsUser('SubscriptionScreen')}
        />
        <FieldRow value={translate('lang_Rating')} onPress={() => navigation.navigate('RatingWebTab')} />
      </Section>
      <Section>
        <FieldRow
          frame={installsReleases ? 'line' : 'none'}
          icon={release && <Picture source={images.icon.settings_new_version()} size={28} />}
          value={translate('Version')}
          extra={getApplicationVersionName()}
          end={release ? 'next' : 'none'}
          onPress={release && (() => setOffered(true))}
        />
        {installsReleases && <AutoDownloadRow release={newest.data} />}
      </Section>
      {release && isOffered && (
        <Suspense>
          <ReleaseAlert
            visible
            release={release}
            onClose={() => setOffered(false)}
            onFailure={() => setOffered(true)}
          />
        </Suspense>
      )}
    </RecordPage>
  )
})
