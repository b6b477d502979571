import { useNavigation } from '@react-navigation/native';

import { LedgerScreen } from './LedgerScreen';

/** The user's stars, which can be bought with points. */
export default function StarCenterView() {
  const navigation = useNavigation();
  return (
    <LedgerScreen
      title="星星中心"
      unit="stars"
      call="userScoreStarListRequest"
      tabs={['获得星星', '消耗星星']}
      button="star"
      onButtonPress={() => navigation.navigate('StarExchange')}
      reloads
    />
  );
}
