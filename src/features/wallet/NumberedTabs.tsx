import { type TabLooks, Tabs } from '@/ui/tabs/Tabs';

type Props = {
  titles: readonly string[];
  chosen: number;
  /** Called for the chosen tab too. */
  onPress: (place: number) => void;
  packed?: boolean;
  looks?: TabLooks;
};

/** Tabs that are known by their place, counted from 0. */
export const NumberedTabs = ({ titles, chosen, onPress, ...tabs }: Props) => (
  <Tabs
    {...tabs}
    tabs={titles.map((title, place) => ({ key: String(place), title }))}
    chosen={String(chosen)}
    onPress={key => onPress(Number(key))}
  />
);
