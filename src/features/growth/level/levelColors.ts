/** The colours of a level's page: its background at the top and the bottom, and the two parts of the progress bar. */
type LevelColors = { topColer: string; bottomColor: string; progressOnColor: string; progressOFFColor: string };

const look = (bottomColor: string, progressOnColor: string, progressOFFColor: string): LevelColors => ({
  topColer: '#FFFFFF',
  bottomColor,
  progressOnColor,
  progressOFFColor,
});

/** By level, from 0 to 9. */
export const LEVEL_COLORS = [
  look('#FFFFFF', '#FFFFFF', '#FFFFFF'),
  look('#FFD7D7', '#B87663', '#C66A6080'),
  look('#FFE4D7', '#B57B51', '#C6816080'),
  look('#DBDBDB', '#95989C', '#CBCBCB80'),
  look('#DDF5FF', '#3D8ADC', '#96D2FF80'),
  look('#ECDDFF', '#9645CF', '#CB8FE580'),
  look('#FFF4DD', '#C17D35', '#D4A94D80'),
  look('#FFE9B8', '#F5E1B4', '#5B5B5B'),
  look('#FFE9B8', '#F5E1B4', '#5B5B5B'),
  look('#F1B7FF', '#F5E1B4', '#4237A0'),
] as const;
