/*
 * Lets a user tick husbandry services in a sheet and hands the outcome back as a promise, which
 * settles when the sheet closes and not at the choice itself.
 */
import { AppDimens } from '@/components/look/AppDimens'
import { openSheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import type { HusbandryService } from '../records'
import { HusbandryList } from './HusbandryList'

/** Answers the services that the user ticks, or nothing. */
export const openHusbandryPicker = (chosen: readonly HusbandryService[]) =>
  new Promise<readonly HusbandryService[] | undefined>((resolve) => {
    // Still undefined if the sheet closes without a choice, which callers can tell from an empty
    // list.
    let services: readonly HusbandryService[] | undefined
    openSheet(
      (close) => (
        <HusbandryList
          chosen={chosen}
          onChoice={(ticked) => {
            services = ticked
            close()
          }}
        />
      ),
      {
        title: translate('PA_select_husbandry_services'),
        top: AppDimens.MySize(80),
        onClose: () => resolve(services),
      },
    )
  })
