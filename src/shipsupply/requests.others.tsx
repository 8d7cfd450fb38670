/*
 * Runs the shared request scenarios of `othersAct` for ship supplies, with the steps that differ
 * here: filling in prices and reporting a delivery. `requestsOf` builds the scenarios from `line:
 * 'SS'`, and its result is spread before the outer `line`, so `'SS000'` is the value that
 * `othersAct` receives.
 */
import { RoleType } from '@/core/roles/roles'
import { othersAct } from '../../tests/otherSide'
import { requestsOf, typeAll } from '../../tests/otherSide/requests'
import { open, press, type } from '../../tests/steps'

othersAct({
  ...requestsOf({
    line: 'SS',
    subCategory: 'SSSSO',
    confirm: 'Confirm Delivery',
    editable: 'Terminal / Berth',
    // The pattern is anchored at the start, so a label matches whatever follows "Unit Price" in
    // it, such as a currency.
    writePrices: () => typeAll(/^Unit Price/, '310'),
    presses: {
      'a seller reports the delivery': {
        by: 'supplier',
        step: 'deliver',
        buttons: ['Submit'],
        // The ids change names on the way: the record's own `id` goes in as the quotation's, and
        // its `requestId` as `rfqId`. Swapping them would open the page with the wrong pair.
        open: ({ id: quotationId, no: rfqNo, requestId: rfqId }) =>
          open('orderManagementDetails', {
            PARAMS_DATA: {
              role: 'SS',
              roleType: RoleType.Seller,
              rfqId,
              rfqNo,
              quotationId,
              orderStatus: 'A',
            },
            PARAMS_TAB_SELECTED: 'Timeline',
          }),
        // The steps are awaited one after another because the date needs its picker open before OK
        // can be pressed. OK takes the date that the picker already offers, so no day is chosen
        // here.
        async fill() {
          await type('Waybill No.', 'TA-1')
          await type('Delivery Company', 'Own launch')
          await press(/Est. Delivery Date/)
          await press('OK')
        },
      },
    },
  }),
  // The shop's own begin with other numbers.
  line: 'SS000',
})
