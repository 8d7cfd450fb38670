/** Of the enquiry with figures. */
export const ENQUIRY_STEPS = ['CD_basic_information', 'CD_additional_information', 'CD_your_credit_limit']
