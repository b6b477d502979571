/*
 * Draws a bar chart of how many users picked each value. The counts set the highest value, that
 * sets the step of the axis, and the top step sets the scale that both grid lines and bars go by.
 * All is reckoned in design units inside the viewBox, and only the outer size is fitted to the
 * screen, with the same function for width and height so that proportions hold.
 */
import { Fragment } from 'react';
import Svg, { Defs, Line, LinearGradient, Path, Stop, Text } from 'react-native-svg';

import type { ExpertStatisticsPeriod } from '@/lib/records';
import { calculateResponsiveWidth, DESIGN_WIDTH } from '@/ui/sizing';

type Props = { entries: NonNullable<ExpertStatisticsPeriod['list']> };

const HEIGHT = 400;
/**
 * The widths of a bar and of the space beside it; together they give each entry at least 100.
 */
const BAR = 70;
const GAP = 30;
/** Left of the bars stand the steps, under them the values. */
const SIDE = { left: 70, right: 50, top: 20, bottom: 50 };
/**
 * The height left for the bars: 400 - 20 - 50 = 330.
 */
const PLOT = HEIGHT - SIDE.top - SIDE.bottom;
const CORNER = 10;
const GREY = '#656565';
const FONT = { fontSize: 24, fill: GREY, textAnchor: 'middle' } as const;

/** As many as have room beside the axis. */
const MOST_STEPS = 10;

/** Whole steps: about five of them, or tens where those would be too many. */
const stepFor = (highest: number) =>
  highest > 10 * MOST_STEPS
    ? 10 * Math.ceil(highest / 10 / MOST_STEPS)
    : Math.min(10, Math.max(1, Math.ceil(highest / 5)));

/** How many picked each value; those that hit are golden. */
export function BarChart({ entries }: Props) {
  // Grows with the entries but not below the design width: 10 bars need 100 * 10 + 70 + 50 = 1120.
  // A chart wider than the screen relies on its parent to scroll.
  const width = Math.max(DESIGN_WIDTH, (BAR + GAP) * entries.length + SIDE.left + SIDE.right);
  // Anything that does not start with a number counts as 0, so no NaN gets into the scale. The
  // order is that of the entries, which the bars rely on when they look up by index.
  const counts = entries.map(({ userCount }) => parseInt(String(userCount), 10) || 0);
  // At least 1, also for an empty list or all zeros; otherwise the top step would be 0 and the
  // heights a division by zero.
  const highest = Math.max(1, ...counts);
  const step = stepFor(highest);
  // One more than the steps needed, since the axis starts at 0. A highest count of 23 gives a step
  // of 5 and the values 0 to 25; 101 gives a step of 20 and the values 0 to 120.
  const steps = Array.from({ length: Math.ceil(highest / step) + 1 }, (_, index) => index * step);
  // Measured against the top step, not the highest count, so that bars and grid lines agree: 23 of
  // 25 is 303.6 of the 330.
  const heightOf = (count: number) => (count / steps.at(-1)!) * PLOT;
  const bottom = HEIGHT - SIDE.bottom;
  // The share of width for each entry, which exceeds 100 when few bars are spread over the design
  // width. Without entries it is Infinity, but then no bar reads it.
  const room = (width - SIDE.left - SIDE.right) / entries.length;

  return (
    <Svg
      width={calculateResponsiveWidth(width)}
      height={calculateResponsiveWidth(HEIGHT)}
      viewBox={`0 0 ${width} ${HEIGHT}`}
    >
      <Defs>
        <Fill id="hit" from="#FEEAC6" to="#F3C280" />
        <Fill id="other" from="#EBFFCA" to="#ABF182" />
      </Defs>
      {steps.map(value => {
        const y = bottom - heightOf(value);
        return (
          <Fragment key={value}>
            <Line x1={SIDE.left} x2={width - SIDE.right} y1={y} y2={y} stroke="#E0E0E0" strokeDasharray="8 6" />
            <Text {...FONT} x={SIDE.left / 2} y={y + 8}>
              {value}
            </Text>
          </Fragment>
        );
      })}
      {entries.map(({ value, isHit }, index) => {
        const count = counts[index]!;
        const middle = SIDE.left + (index + 0.5) * room;
        // SVG counts y downwards, so a taller bar has a smaller top. The count is written 32 below
        // that, but no lower than 8 above the base line: for a count of 0, where top is 350, it
        // stands at 342.
        const top = bottom - heightOf(count);
        return (
          <Fragment key={index}>
            <Path d={barAt(middle - BAR / 2, top, bottom)} fill={isHit === 'y' ? 'url(#hit)' : 'url(#other)'} />
            <Text
              {...FONT}
              x={middle}
              y={Math.min(top + 32, bottom - 8)}
              fontWeight="bold"
              fill={index ? '#34C759' : '#FF8F28'}
            >
              {`${count}人`}
            </Text>
            <Text {...FONT} x={middle} y={bottom + 34}>
              {value}
            </Text>
          </Fragment>
        );
      })}
    </Svg>
  );
}

/** A bar that is round at its top. */
function barAt(x: number, top: number, bottom: number) {
  // A bar lower than 10 gets a corner as small as its height. With the full corner its sides would
  // start below the base line, and at height 0 the shape falls flat.
  const corner = Math.min(CORNER, bottom - top);
  // Runs from the lower left up the side, round the left corner, along the top, round the right
  // corner and back down to the base line.
  return `M${x} ${bottom}V${top + corner}q0-${corner} ${corner}-${corner}h${BAR - 2 * corner}q${corner} 0 ${corner} ${corner}V${bottom}Z`;
}

/**
 * A gradient from top to bottom. The id must match the url(#...) that the bars use as their fill.
 */
const Fill = ({ id, from, to }: { id: string; from: string; to: string }) => (
  <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
    <Stop offset="0" stopColor={from} />
    <Stop offset="1" stopColor={to} />
  </LinearGradient>
);
