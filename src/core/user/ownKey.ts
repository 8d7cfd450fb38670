import { currentUser } from './currentUser'

/** Under which the phone keeps something for the signed-in user, and for nobody else. Guests share theirs. */
export const ownKey = (name: string) =>
  currentUser.isLogin ? `${name}@${currentUser.userInformation.userId}` : name
