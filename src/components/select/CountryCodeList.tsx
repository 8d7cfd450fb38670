/*
 * Offers one country list in three ways: as a promise, as a sheet that a screen opens through a
 * ref, and as a screen of its own. All of them draw `CountryList` over the shared `CountryStore`
 * and ask it for the ids on opening without waiting, so the list can show before the server
 * answers. The two sheets share `openPicker`, which reports once the sheet closes; the screen
 * reports at the tap and then goes back.
 */
import { observer } from 'mobx-react-lite'
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { OverlayHandle } from '@/components/overlay/overlays'
import { openSheet } from '@/components/overlay/Sheet'
import { PageContainer } from '@/components/page/PageContainer'
import { isChinese } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { CountryStore } from './CountryStore'
import type { Country } from './countries'
import { SelectPortDialog } from './SelectPortDialog'

interface CountryListProps {
  /**
   * An id, or a code of two or three letters, which the store turns into the `iso` that the rows
   * are compared by. An id that is not loaded yet marks no row until `loadIds` brings it.
   */
  selectedId?: string
  /** The heading of the countries on top. */
  popularSectionTitle?: string
  /** What stands after "+"; nothing when empty. */
  itemSubTextKey?: string
  onChoice(country: Country): void
}

const CountryList = observer(function CountryList({
  selectedId,
  popularSectionTitle = translate('lang_use_countries_regions'),
  itemSubTextKey = 'phonecode',
  onChoice,
}: CountryListProps) {
  return (
    <SelectPortDialog
      CountryCodeStore={CountryStore}
      idKey="iso"
      itemTextKey={isChinese() ? 'nameZh' : 'name'}
      itemTextZHKey={isChinese() ? 'name' : ''}
      itemSubTextKey={itemSubTextKey}
      popularSectionTitle={popularSectionTitle}
      selecetdItemId={CountryStore.find(selectedId)?.iso}
      onItemSelected={onChoice}
    />
  )
})

interface CountryPicker extends Omit<CountryListProps, 'onChoice'> {
  title?: string
}

/**
 * The choice is not reported at the tap but from the sheet's `onClose`, so choosing and dismissing
 * end in the same place. A sheet closed without a choice reports undefined.
 */
function openPicker({ title, ...list }: CountryPicker, onClose: (chosen?: Country) => void) {
  let chosen: Country | undefined
  void CountryStore.loadIds()
  const choose = (country: Country) => {
    // Has to be set before the sheet closes, because `onClose` reads it.
    chosen = country
    sheet.close()
  }
  const sheet = openSheet(() => <CountryList {...list} onChoice={choose} />, {
    title: title ?? translate('input_placeholder_select_country'),
    top: AppDimens.MySize(80),
    onClose: () => onClose(chosen),
  })
  return sheet
}

/** Answers the country that the user chooses, or nothing. `selectedId` is an id or a code. */
export const openCountryPicker = (picker: CountryPicker = {}) =>
  new Promise<Country | undefined>((resolve) => {
    // Closing without a choice resolves with undefined and does not reject, so callers test the
    // answer and need no catch.
    openPicker(picker, resolve)
  })

export interface CountryCodeListHandle {
  showOrCloseDialog(): void
}

export interface CountryCodeListNewModalProps extends Omit<CountryPicker, 'selectedId'> {
  ref?: Ref<CountryCodeListHandle>
  /**
   * Read when the sheet opens; a change while it is open does not reach the list.
   */
  selecetdItemId?: string
  selectCallBack?(country: Country): void
}

/** The country picker for a screen that holds it by a reference. New screens call `openCountryPicker`. */
export function CountryCodeListNewModal({
  ref,
  selecetdItemId,
  selectCallBack,
  ...picker
}: CountryCodeListNewModalProps) {
  const sheet = useRef<OverlayHandle>(undefined)
  useImperativeHandle(ref, () => ({
    showOrCloseDialog() {
      // The same call opens and closes. Closing this way leaves the choice empty, so
      // `selectCallBack` does not run.
      if (sheet.current?.isOpen) return sheet.current.close()
      sheet.current = openPicker({ ...picker, selectedId: selecetdItemId }, (country) => {
        if (country) selectCallBack?.(country)
      })
    },
  }))
  // Nothing is drawn in place; the sheet is an overlay opened by the handle.
  return null
}

export interface CountryCodeParams {
  /**
   * `index` counts within the country's letter section, not within the whole list.
   */
  ItemSelectedFunc?(country: Country, index: number, section?: { key: string; data: Country[] }): void
  /**
   * Left out, it counts as true: undefined is passed on and the list takes its default,
   * "phonecode". Only false passes an empty string, which a default does not replace, and so hides
   * the code.
   */
  showPhoneCode?: boolean
}

/** The same list as a screen, which goes back after the choice. */
export default observer(function CountryCodeListScreen({
  navigation,
  route,
}: ScreenProps<CountryCodeParams | undefined>) {
  const { ItemSelectedFunc, showPhoneCode = true } = route.params ?? {}
  // `void` keeps the promise from being returned, since React would take a returned value for the
  // cleanup.
  useEffect(() => void CountryStore.loadIds(), [])

  const choose = (country: Country) => {
    // Found by identity, not by code. If no section holds this very object, the callback gets -1
    // and no section.
    const section = CountryStore.filteredSections.find(({ data }) => data.includes(country))
    ItemSelectedFunc?.(country, section?.data.indexOf(country) ?? -1, section)
    navigation.goBack()
  }
  return (
    <>
      <HeaderBar title={translate('CH_cartdetails_step1_selectcountr')} navigation={navigation} />
      <PageContainer safeArea={false} style={styles.page}>
        <CountryList itemSubTextKey={showPhoneCode ? undefined : ''} onChoice={choose} />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({ page: { backgroundColor: AppColors.white } })
