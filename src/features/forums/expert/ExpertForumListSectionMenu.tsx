/*
 * Shows two rows of tabs, one for the topic and one for the rule, and reports each tap as a
 * complete choice. The chosen entries come from the owner, so a tap shows only after
 * `currentChose` has changed. Both rows share one component and differ only in their entries and
 * looks.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { ExpertForumMenuRuleDefault, ExpertForumTopMenuDefault } from '@/lib/constants';
import { ColorConfig } from '@/ui/ColorConfig';
import { pt, scaled } from '@/ui/sizing';
import { type TabLooks, Tabs } from '@/ui/tabs/Tabs';

import type { ForumMenuChoice, ForumMenuItem } from './buildFormSearchParams';

type Props = {
  currentChose: ForumMenuChoice;
  /** Also for the entry that is chosen already: it loads the list again. */
  onTabChanged: (choice: ForumMenuChoice) => void;
};

/** Chooses which topics the forum shows. Each row keeps its choice while the other changes. */
export const ExpertForumListSectionMenu = ({ currentChose, onTabChanged }: Props) => (
  <View style={styles.menu}>
    <Row
      entries={ExpertForumTopMenuDefault}
      chosen={currentChose.topChose}
      onChoose={topChose => onTabChanged({ ...currentChose, topChose })}
      looks={topLooks}
    />
    <Row
      entries={ExpertForumMenuRuleDefault}
      chosen={currentChose.bottomChose}
      onChoose={bottomChose => onTabChanged({ ...currentChose, bottomChose })}
      looks={ruleLooks}
    />
  </View>
);

type RowProps = {
  entries: ForumMenuItem[];
  chosen: ForumMenuItem;
  onChoose: (entry: ForumMenuItem) => void;
  looks: TabLooks;
};

/**
 * `Tabs` knows only keys and titles, so the tapped code is turned back into its entry here. Codes
 * must be unique within a row; an unknown one falls back to the entry already chosen.
 */
const Row = ({ entries, chosen, onChoose, looks }: RowProps) => (
  <Tabs
    tabs={entries.map(({ seriesCode, seriesName }) => ({ key: seriesCode, title: seriesName }))}
    chosen={chosen.seriesCode}
    onPress={code => onChoose(entries.find(({ seriesCode }) => seriesCode === code) ?? chosen)}
    looks={looks}
  />
);

const row = { height: 80, borderBottomWidth: pt(1), borderBottomColor: colors.line };
/**
 * Left unscaled, like `chosenTitle`, because `scaled` is applied to both in the looks below.
 */
const title = { fontSize: 30, fontWeight: '500', color: ColorConfig.findColor('home_string_1') } as const;
const chosenTitle = { fontWeight: '600', color: ColorConfig.findColor('home_string_0') } as const;

const topLooks = scaled({ row, title, chosenTitle, line: { bottom: 4, width: 50 } });
/**
 * Sets smaller titles, 28 instead of 30, and gives the line no width, so only the upper row has a
 * visible one.
 */
const ruleLooks = scaled({ row, title: { ...title, fontSize: 28 }, chosenTitle, line: { width: 0 } });

const styles = scaled({ menu: { backgroundColor: colors.white } });
