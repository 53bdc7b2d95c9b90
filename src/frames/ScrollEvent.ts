/** What the frames read of a scroll event. Screens that scroll on the UI thread build such a record themselves. */
export type ScrollEvent = {
  nativeEvent?: {
    contentOffset?: { x?: number; y?: number };
    layoutMeasurement?: { height: number };
    contentSize?: { height: number };
  };
};
