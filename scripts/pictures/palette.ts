/** The colours that all pictures share. */
export const color = {
  white: '#FFFFFF',
  ink: '#333333',
  grey: '#8E8E93',
  silver: '#C4C7CC',
  line: '#E5E5E5',
  skin: '#FFD9B8',
};

/** One hue in four strengths: for light tops of gradients, for itself, for shades, and for quiet grounds. */
export type Hue = { light: string; main: string; deep: string; pale: string };

export const hue = {
  green: { light: '#62DB82', main: '#34C759', deep: '#1F9D43', pale: '#E4F8EA' },
  orange: { light: '#FFB063', main: '#FF8F2B', deep: '#DB6C0C', pale: '#FFF0E0' },
  red: { light: '#FF9C9C', main: '#FC6A6A', deep: '#DB3B3B', pale: '#FFE9E9' },
  blue: { light: '#67BDF0', main: '#2F9DE1', deep: '#1874B0', pale: '#E3F3FD' },
  gold: { light: '#FFD574', main: '#EFB441', deep: '#B97F14', pale: '#FFF6DF' },
  purple: { light: '#B7A2F2', main: '#8F75DE', deep: '#6349B5', pale: '#F0ECFC' },
  grey: { light: '#D3D6DB', main: '#B4B8BF', deep: '#8E8E93', pale: '#F1F2F4' },
} satisfies Record<string, Hue>;

/** Drawn numbers have their own three colours. */
export const ballColor = { red: '#FF6B6B', blue: '#4A90E2', green: '#51CF66' };
