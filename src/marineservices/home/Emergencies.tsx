/*
 * Offers urgent help in two ways: a button that calls customer care, and three tiles, one of which
 * asks first whether to call or to write while the others open their forms. The tiles are drawn
 * from a fixed table, so a new kind of help is a new entry there. The home store serves only to
 * report each tap. Tank cleaning and helicopters have their place here, and the store leaves them
 * out of its recommendations.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { callPhone, openPhone } from '@/common/phone'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openDialog } from '@/components/overlay/Dialog'
import { NavigationService } from '@/core/navigation/NavigationService'
import { CUSTOMER_CARE_PHONE } from '@/core/settings/ApiEndpoints'
import { inARow } from '@/i18n/inARow'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { MarineServiceHomeStore } from './MarineServiceHomeStore'

/** The quickest way is the telephone; a request can follow it. */
const askHow = () =>
  openDialog({
    title: CUSTOMER_CARE_PHONE,
    message: translate('MS_Call_Now_for_Emergency_Assistance'),
    closes: 'outside',
    buttons: [
      { text: translate('lang_call'), onPress: () => void openPhone(CUSTOMER_CARE_PHONE) },
      {
        text: translate('MS_submit_enquiry_online'),
        // Written requests for an oil spill, a tug boat or a diver all go to this one form; the
        // dialog does not pass on which of them was meant.
        onPress: () => NavigationService.navigate('EmergencyForm'),
      },
      { text: translate('lang_Cancelled'), kind: 'cancel' },
    ],
  })

/**
 * Thanks to "as const" the steps keep their literal types, such as 'M4', which home.report asks
 * for; as plain strings they might not be accepted. The step is also the key of its tile, so it
 * has to be unique. Several names in one entry are translated one by one and joined into a single
 * label.
 */
const EMERGENCIES = [
  {
    step: 'M4',
    names: ['MS_oil_spill', 'MS_tug_boat', 'MS_diver'],
    picture: images.marineService.diver,
    open: askHow,
  },
  {
    step: 'M5',
    names: ['MS_heli_support'],
    picture: images.marineService.heli_service_support,
    // Wrapped in a function, so that it navigates on the tap and not while the table is being
    // built.
    open: () => NavigationService.navigate('HeliServiceSupportForm'),
  },
  {
    step: 'M6',
    names: ['MS_debunkering_tank_cleaning_support'],
    picture: images.marineService.tank_clean_support,
    open: () => NavigationService.navigate('TankCleaningSupport'),
  },
] as const

/** Help that cannot wait for quotations. */
export const Emergencies = observer(function Emergencies({ home }: { home: MarineServiceHomeStore }) {
  return (
    <Section
      padded
      title={translate('MS_Call_Now_for_Emergency_Assistance')}
      end={
        <Touchable
          accessibilityLabel={`${translate('lang_call')} ${CUSTOMER_CARE_PHONE}`}
          hitSlop={6}
          style={styles.call}
          onPress={() => {
            // Reported before the call starts, as the phone may take over the screen. This button
            // calls without the dialog that the first tile opens.
            home.report('M3')
            callPhone(CUSTOMER_CARE_PHONE)
          }}
        >
          <Picture source={images.marineService.icons_telphone} size={16} />
          <Text style={styles.number}>{CUSTOMER_CARE_PHONE}</Text>
        </Touchable>
      }
    >
      <View style={styles.tiles}>
        {EMERGENCIES.map(({ step, names, picture, open }) => (
          <Touchable
            key={step}
            style={styles.tile}
            onPress={() => {
              // Counts the tap, not what comes of it: M4 is reported even when the user then
              // cancels the dialog. It goes first, so that the time since the page was opened does
              // not include the way to the next screen.
              home.report(step)
              open()
            }}
          >
            <Picture source={picture} contentFit="cover" style={styles.picture} />
            <Text numberOfLines={3} style={styles.name}>
              {inARow(names.map((name) => translate(name)))}
            </Text>
          </Touchable>
        ))}
      </View>
    </Section>
  )
})

const styles = StyleSheet.create({
  call: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_4,
    minHeight: 32,
    paddingHorizontal: AppDimens.space_small,
    borderRadius: 16,
    backgroundColor: AppColors.red,
  },
  number: {
    fontSize: AppDimens.font_size_small,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
  tiles: { flexDirection: 'row', gap: AppDimens.space_min },
  tile: { flex: 1, gap: AppDimens.space_6 },
  picture: { width: '100%', aspectRatio: 4 / 3, borderRadius: AppDimens.space_min },
  name: { ...textSmallBlack, textAlign: 'center' },
})
