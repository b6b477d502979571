import { useRoomPages } from './useRoomPages';
import { useVoice } from './voiceContext';

/** What the entries of the interactive menu do, by their words. */
export function useInteractions(): Partial<Record<string, () => void>> {
  const { open, toggleDraw } = useVoice();
  const { chooseNewspaper } = useRoomPages();
  return {
    看图解: () => open({ name: 'solutions' }),
    历史开奖: () => open({ name: 'history' }),
    讲图纸: chooseNewspaper,
    语音房资料: () => open({ name: 'info' }),
    观看开奖: toggleDraw,
  };
}
