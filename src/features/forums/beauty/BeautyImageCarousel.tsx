/*
 * Shows the pictures of a post as an endless pager inside a card, with the title over them and
 * three counters below. It works in two stages: PictureMeasure first loads the pictures unseen and
 * reports their heights, then the pager is drawn in a frame as high as the highest of them. The
 * pager owns the position. Arrows and dots ask it to turn through a ref, and it reports the index
 * it shows through onShow, which moves the dots. Without pictures, measuring is skipped and a
 * placeholder image stands in the frame.
 */
import noPicture from '@assets/common/icon_Nopicture_3.png';
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChevronIcon, CommentIcon, EyeIcon, HeartIcon } from '@/ui/icons/icons';
import { LoopingPager, type PagerHandle } from '@/ui/pictures/LoopingPager';
import { Pagination } from '@/ui/pictures/Pagination';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { calculateResponsiveWidth, pt, scaled, SCREEN_HEIGHT, SCREEN_WIDTH } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { formatCount } from './formatCount';
import { type Heights, PictureMeasure } from './PictureMeasure';

/**
 * With no images the placeholder shows, and an empty title leaves out the caption with its
 * gradient.
 */
type Props = {
  /** Stored paths. */
  images?: string[];
  title?: string;
  /**
   * Counts are passed on as plain numbers and shortened by formatCount, so 12345 shows as "1.2W"
   * and a missing one as "0".
   */
  likeCount?: number;
  commentCount?: number;
  viewCount?: number;
  /** Turns by itself. */
  autoPlay?: boolean;
};

/**
 * The 40 is the card's margin of 20 on both sides, so the two must change together. Pictures are
 * measured at this same width, or their heights would not fit the pages.
 */
const WIDTH = SCREEN_WIDTH - calculateResponsiveWidth(40);
/** The height of a picture whose own height isn't known. */
const USUAL_HEIGHT = 0.55 * SCREEN_HEIGHT;
/**
 * Reaches the pager only while autoPlay is on; otherwise turnEvery is undefined.
 */
const TURN_EVERY = 3000;
const BLUR = 24;

/** The pictures of a post, which follow each other without end, and how many have liked, discussed and seen them. */
export function BeautyImageCarousel({
  images = [],
  title = '',
  likeCount = 0,
  commentCount = 0,
  viewCount = 0,
  autoPlay = true,
}: Props) {
  // Turns are relative: the arrows ask for -1 or 1, and a dot for its distance from the current
  // index. With index 2 showing, a press on the first dot asks for 0 - 2 = -2.
  const pager = useRef<PagerHandle>(null);
  const [current, setCurrent] = useState(0);
  /**
   * All heights are measured before the first picture shows, so that the page doesn't change its height while they
   * turn.
   */
  const [measured, setMeasured] = useState<{ key: string; heights: Heights }>();
  // A joined string compares by value, so a new array with the same paths doesn't start the
  // measuring again. It is also the key of PictureMeasure, which therefore starts with an empty
  // map when the paths change.
  const key = images.join('\n');
  // Heights found for another list of pictures are ignored, which brings the measuring stage back.
  const heights = measured?.key === key ? measured.heights : undefined;
  const hasMany = images.length > 1;

  // An empty list must not get in here: PictureMeasure reports only after learning a picture's
  // height, so with none it would show its spinner for ever. Hooks have to stay above this early
  // return.
  if (images.length && !heights) {
    const keep = (found: Heights) => setMeasured({ key, heights: found });
    return (
      <View style={styles.card}>
        <PictureMeasure key={key} images={images} width={WIDTH} usualHeight={USUAL_HEIGHT} onMeasured={keep} />
      </View>
    );
  }

  // Heights of 175 and 400 give a frame of 400, and the first picture then gets the blurred copy
  // behind it. Without pictures the maximum is 0, which falls through to the usual height.
  const height = Math.max(0, ...(heights?.values() ?? [])) || USUAL_HEIGHT;
  return (
    <View style={styles.card}>
      <View style={{ height }}>
        {!images.length && <Image source={noPicture} style={styles.noPicture} />}
        <LoopingPager
          ref={pager}
          items={images}
          width={WIDTH}
          height={height}
          turnEvery={autoPlay ? TURN_EVERY : undefined}
          onShow={setCurrent}
          renderItem={(path, index) => (
            <View style={styles.page}>
              {/* A lower picture stands before a blurred copy of itself. */}
              {(heights?.get(path) ?? height) < height && (
                <VelAsyncImage imagePath={path} blurRadius={BLUR} style={styles.behind} />
              )}
              <VelAsyncImage
                imagePath={path}
                contentFit="contain"
                alt={`第${index + 1}张图片`}
                style={{ width: WIDTH, height: heights?.get(path) }}
              />
            </View>
          )}
        />
        {!!title && (
          <LinearGradient colors={['transparent', 'rgba(0, 0, 0, 0.45)']} style={styles.caption}>
            <Text style={styles.title} numberOfLines={2}>
              {title}
            </Text>
          </LinearGradient>
        )}
        {hasMany && (
          <>
            <Arrow direction="left" label="上一张" onPress={() => pager.current?.turn(-1)} />
            <Arrow direction="right" label="下一张" onPress={() => pager.current?.turn(1)} />
          </>
        )}
      </View>
      {hasMany && (
        <View style={styles.dots}>
          <Pagination
            activeIndex={current}
            count={images.length}
            bannerType="ann"
            onPress={index => pager.current?.turn(index - current)}
          />
        </View>
      )}
      <View style={styles.counters}>
        <Counter icon={HeartIcon} label="点赞" value={likeCount} />
        <Counter icon={CommentIcon} label="评论" value={commentCount} />
        <Counter icon={EyeIcon} label="阅读" value={viewCount} />
      </View>
    </View>
  );
}

type ArrowProps = { direction: 'left' | 'right'; label: string; onPress: () => void };

/**
 * The direction serves as the name of the style property too, so "left" sets the distance from the
 * left edge.
 */
const Arrow = ({ direction, label, onPress }: ArrowProps) => (
  <Touchable style={[styles.arrow, { [direction]: ARROW_MARGIN }]} role="button" aria-label={label} onPress={onPress}>
    <ChevronIcon size={calculateResponsiveWidth(44)} color={colors.white} direction={direction} />
  </Touchable>
);

type CounterProps = { icon: typeof EyeIcon; label: string; value: number };

/**
 * The icon is renamed with a capital because JSX takes a lower-case tag for a built-in element.
 */
const Counter = ({ icon: Icon, label, value }: CounterProps) => (
  <View style={styles.counter} aria-label={label}>
    <Icon size={calculateResponsiveWidth(38)} color={colors.textFaint} />
    <Text style={styles.count}>{formatCount(value)}</Text>
  </View>
);

const ARROW_MARGIN = calculateResponsiveWidth(16);

/**
 * The arrow's negative marginTop is half its height, which centres it on the 50% line. The caption
 * takes no touches, so swipes that begin on the title still reach the pager.
 */
const styles = scaled({
  card: { margin: 20, overflow: 'hidden', borderRadius: 20, backgroundColor: colors.white },
  noPicture: { flex: 1 },
  page: { flex: 1, justifyContent: 'center', backgroundColor: colors.field },
  behind: { ...StyleSheet.absoluteFill, opacity: 0.5 },
  caption: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: 60,
    paddingHorizontal: 24,
    paddingBottom: 24,
    pointerEvents: 'none',
  },
  title: {
    fontSize: 34,
    lineHeight: 46,
    fontWeight: '700',
    color: colors.white,
    textShadowColor: 'rgba(0, 0, 0, 0.8)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  arrow: {
    position: 'absolute',
    top: '50%',
    width: 60,
    height: 60,
    marginTop: -30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  dots: { paddingTop: pt(6) },
  counters: { height: 88, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  counter: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  count: { fontSize: 28, lineHeight: 40, color: colors.textSoft },
});
