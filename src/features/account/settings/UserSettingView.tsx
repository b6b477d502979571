/*
 * Lists the account settings and handles signing out. Rows that concern the account pass through
 * whenSignedIn before they navigate, while feedback and the about page open for guests too.
 * Nickname, avatar and introduction are read from UserStore during render, so the rows follow an
 * edit made on another page. Signing out runs from the red button through LogoutSheet to
 * UserStore.logoutAction, and the page is left only once that reports success.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import { emitEvent } from '@/lib/events';
import { UserStore, whenSignedIn } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { leaveForm } from '@/ui/forms/leaveForm';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { LogoutSheet } from './LogoutSheet';
import { SettingRow } from './SettingRow';

/** The way to all that a person can change about the account, and out of it. */
export default observer(function UserSettingView() {
  const navigation = useNavigation();
  const route = useRoute();
  const [asksToLeave, setAsksToLeave] = useState(false);
  const { isLogin, userInfo, nickname } = UserStore;
  // Returns a press handler, so the check for a login happens at the press and not while
  // rendering.
  const forMembers = (open: () => void) => () => whenSignedIn(open);

  const signOut = () => {
    // The sheet closes before the request has an answer, so a failure can only show as a toast.
    setAsksToLeave(false);
    void UserStore.logoutAction(ended => {
      // On failure nothing else happens: no event is sent and the person stays on this page.
      if (!ended) return VelToast.toast('网络请求失败，请稍后重试');
      emitEvent('loginStatusChanges');
      // The listeners are told first; leaving waits 50 ms, so that the code already running
      // finishes before the page goes.
      setTimeout(() => leaveForm(route), 50);
    });
  };

  // The introduction may hold line breaks, but its row has a single line, so each run of white
  // space becomes one space. A missing introduction skips the replacement through ?. and shows the
  // same text as an empty one.
  return (
    <CommonPageLayout title="设置">
      <SettingRow
        title={<Avatar path={userInfo.avatar} size={100} />}
        value="更换头像"
        onPress={forMembers(() => navigation.navigate('ModifyUserPicture'))}
      />
      <SettingRow
        title="我的昵称"
        value={nickname || '未设置'}
        onPress={forMembers(() => navigation.navigate('ModifyUserNickname'))}
      />
      <SettingRow
        title="我的简介"
        value={userInfo.userMemo?.replace(/\s+/g, ' ') || '未设置'}
        onPress={forMembers(() => navigation.navigate('ModifyUserIntroduction'))}
      />
      <SettingRow title="更换手机号" onPress={forMembers(() => navigation.navigate('ModifyUserPhone'))} />
      <SettingRow
        title="修改密码"
        onPress={forMembers(() => navigation.navigate('ResetPassword', { fromSettings: true }))}
      />
      <SettingRow title="意见反馈" onPress={() => navigation.navigate('CustomerService')} />
      <SettingRow title="我的邀请人" onPress={forMembers(() => navigation.navigate('MyUserInvite'))} />
      <SettingRow title="关于我们" onPress={() => navigation.navigate('AboutUs')} />
      {isLogin && (
        <Touchable style={styles.signOut} onPress={() => setAsksToLeave(true)} role="button">
          <Text style={styles.signOutText}>退出登录</Text>
        </Touchable>
      )}
      <View style={styles.end} />
      <LogoutSheet visible={asksToLeave} onConfirm={signOut} onClose={() => setAsksToLeave(false)} />
    </CommonPageLayout>
  );
});

const styles = scaled({
  signOut: {
    height: 100,
    marginTop: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  signOutText: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.danger },
  end: { height: 60 },
});
