import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later, laterTab } from '@/ui/screens/later';

export const accountTabs = {
  Profile: laterTab(() => import('./profile/ProfileScreen')),
};

export const accountScreens: Partial<Record<RouteName, ComponentType>> = {
  Signin: later(() => import('./signin/UnifiedLoginScreen')),
  SigninOld: later(() => import('./signin/SigninScreen')),
  PasswordLogin: later(() => import('./signin/PasswordLoginScreen')),
  Register: later(() => import('./signin/RegisterScreen')),
  PhoneVerification: later(() => import('./signin/PhoneVerificationScreen')),
  ResetPassword: later(() => import('./signin/ResetPasswordView')),
  UserSetting: later(() => import('./settings/UserSettingView')),
  AboutUs: later(() => import('./settings/AboutUsView')),
  ModifyUserNickname: later(() => import('./editors/ModifyUserNicknameView')),
  ModifyUserIntroduction: later(() => import('./editors/ModifyUserIntroductionView')),
  ModifyUserPhone: later(() => import('./editors/ModifyUserPhoneView')),
  ModifyUserPicture: later(() => import('./editors/ModifyUserPictureView')),
  MyUserInvite: later(() => import('./editors/MyUserInviteView')),
};
