/** A picture as it is drawn, before it becomes one of a certain size. */
export type Drawing = {
  width: number;
  height: number;
  /** What stands inside the `svg` element, in units of width and height. */
  svg: string;
  grey?: boolean;
};
