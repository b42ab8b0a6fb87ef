import { ScrollView, type ScrollViewProps } from 'react-native'

/**
 * The scroll view of lists that draw only the rows in sight. Browsers report the position once more, 100 ms after a
 * list has stopped. If a tap has hidden the list by then, they report 0, and the customer would come back to rows that
 * aren't drawn.
 */
export const drawScroller = ({ onScroll, ...props }: ScrollViewProps) => (
  <ScrollView
    {...props}
    onScroll={(event) => {
      if (event.nativeEvent.layoutMeasurement.height > 0) onScroll?.(event)
    }}
  />
)
