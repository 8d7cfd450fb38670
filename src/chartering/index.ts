export { enquiryListGuestStore } from './GuestEnquiries'
