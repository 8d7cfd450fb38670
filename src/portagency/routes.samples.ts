/** A call that waits for agencies, of the account that walks through. */
const open = { rfqId: '418065000000003001' }

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  PDARequestScreen: open,
}
