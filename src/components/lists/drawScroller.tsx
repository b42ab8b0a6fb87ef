import { ScrollView, type ScrollViewProps } from 'react-native'

/**
 * The scroller of lists that draw only the rows in sight. Browsers tell a last time where a list is, 100 ms after it has
 * stopped. A tap may have hidden it by then, and its place would read 0: the customer would come back to rows that aren't
 * drawn.
 */
export const drawScroller = ({ onScroll, ...props }: ScrollViewProps) => (
  <ScrollView
    {...props}
    onScroll={(event) => {
      if (event.nativeEvent.layoutMeasurement.height > 0) onScroll?.(event)
    }}
  />
)
