import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { isChinaChannel } from '@/common/device'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { shadowFill, textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { UserStore } from '../UserStore'
import type { PasswordLoginStore } from './PasswordLoginStore'

interface Props {
  store: PasswordLoginStore
  staysOnScreen: () => boolean
  onNext: () => void
}

/** Who signs in. It offers those who have signed in on this phone before. */
export const IdentifierField = observer(function IdentifierField({ store, staysOnScreen, onNext }: Props) {
  const email = translate('lang_Email_box')
  return (
    <View style={styles.field}>
      <FieldRow
        label={isChinaChannel() ? `${translate('lang_Phone')} / ${email}` : email}
        frame="box"
        input={{
          value: store.identifier,
          onChangeText: store.setIdentifier,
          onFocus: () => UserStore.showAccountHistory(true),
          onBlur: () => store.leaveIdentifier(staysOnScreen),
          keyboardType: 'email-address',
          autoCapitalize: 'none',
          autoCorrect: false,
          autoComplete: 'username',
          textContentType: 'username',
          maxLength: 100,
          clear: true,
          returnKeyType: 'next',
          submitBehavior: 'submit',
          onSubmitEditing: onNext,
        }}
      />
      {store.suggestions.length > 0 && (
        <View style={styles.list}>
          {store.suggestions.map((known) => (
            <View key={known} style={styles.row}>
              <Touchable style={styles.known} onPress={() => store.choose(known)}>
                <Text numberOfLines={1} style={textNormalBlack}>
                  {known}
                </Text>
              </Touchable>
              <ImageButton
                icon={images.icon.close_outline}
                accessibilityLabel={`${translate('common_remove')} ${known}`}
                imageStyle={styles.remove}
                onPress={() => void UserStore.removeFromAccountHistory(known)}
              />
            </View>
          ))}
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  // The list lies over the fields that follow.
  field: { zIndex: 1 },
  list: {
    ...shadowFill,
    position: 'absolute',
    top: '100%',
    left: AppDimens.margin,
    right: AppDimens.margin,
    marginTop: -AppDimens.space_4,
    borderWidth: 1,
    borderColor: AppColors.line,
    borderRadius: AppDimens.space_min,
  },
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: AppDimens.space_small },
  known: { flex: 1, minHeight: 44, justifyContent: 'center', paddingHorizontal: AppDimens.space_small },
  remove: { width: 18, height: 18 },
})
