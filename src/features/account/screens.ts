/*
 * Lists the account's screens by route name, each with a function that imports its module. Because
 * import() sits inside an arrow function, a screen's module is not requested until that function
 * is called. The helpers from later wrap these functions for the navigator.
 */
import { later, laterTab, ownScreen, type Screens } from '@/ui/screens/later';

export const accountTabs = {
  Profile: laterTab(() => import('./profile/ProfileScreen')),
};

/**
 * The keys are the names given to navigate elsewhere, such as Signin or UserSetting, so renaming
 * one means changing those calls too.
 */
export const accountScreens: Screens = {
  Signin: later(() => import('./signin/UnifiedLoginScreen')),
  SigninOld: later(() => import('./signin/SigninScreen')),
  PasswordLogin: later(() => import('./signin/PasswordLoginScreen')),
  Register: later(() => import('./signin/RegisterScreen')),
  PhoneVerification: later(() => import('./signin/PhoneVerificationScreen')),
  ResetPassword: later(() => import('./signin/ResetPasswordView')),
  UserSetting: ownScreen(() => import('./settings/UserSettingView')),
  AboutUs: later(() => import('./settings/AboutUsView')),
  ModifyUserNickname: ownScreen(() => import('./editors/ModifyUserNicknameView')),
  ModifyUserIntroduction: ownScreen(() => import('./editors/ModifyUserIntroductionView')),
  ModifyUserPhone: ownScreen(() => import('./editors/ModifyUserPhoneView')),
  ModifyUserPicture: ownScreen(() => import('./editors/ModifyUserPictureView')),
  MyUserInvite: ownScreen(() => import('./editors/MyUserInviteView')),
};
