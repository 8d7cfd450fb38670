import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { followLinks } from '../links/homeLinks'
import { KEY_SET_LANGUAGE, KEY_SET_PRIVACY_POLICY } from '../notices'
import { ActivityModal } from './ActivityModal'
import { AlertQueue } from './AlertQueue'
import { LanguageChooserModal } from './LanguageChooserModal'
import { PrivacyPolicyModal } from './PrivacyPolicyModal'
import { ReleaseAlert } from './ReleaseAlert'

/** What comes up over the home screen after a start, one at a time. */
export default observer(function StartAlerts() {
  const [queue] = useState(() => new AlertQueue())
  useEffect(followLinks, [])
  useEffect(() => queue.start(), [queue])

  const { shown, release, activities, finish } = queue
  return (
    <>
      <PrivacyPolicyModal visible={shown === KEY_SET_PRIVACY_POLICY} onAgree={queue.acceptPolicy} />
      <LanguageChooserModal
        modalVisible={shown === KEY_SET_LANGUAGE}
        dismisCallBack={() => finish(KEY_SET_LANGUAGE)}
      />
      {release && (
        <ReleaseAlert
          visible={shown === 'version'}
          release={release}
          onClose={() => finish('version')}
          onLater={() => queue.postpone('version')}
          onFailure={() => queue.showAgain('version')}
        />
      )}
      <ActivityModal
        visible={shown === 'activity'}
        activities={activities}
        onClose={() => finish('activity')}
      />
    </>
  )
})
