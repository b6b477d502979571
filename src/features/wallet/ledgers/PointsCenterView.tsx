import { useNavigation } from '@react-navigation/native';

import { LedgerScreen } from './LedgerScreen';

/** The user's points, which can be bought with money. */
export default function PointsCenterView() {
  const navigation = useNavigation();
  return (
    <LedgerScreen
      title="积分中心"
      unit="points"
      call="userScoreListRequest"
      tabs={['获得积分', '消耗积分']}
      button="point"
      onButtonPress={() => navigation.navigate('TopUpCenter')}
    />
  );
}
