// In browsers this stands in for the library of native screens. The navigators need only this much of it there: a
// screen that is covered isn't drawn.
const { Component, createElement } = require('react')
const { Animated, View } = require('react-native')

/** `activityState` is 0 while the screen is covered. The navigators animate it, and that takes a class. */
class Screen extends Component {
  render() {
    const { activityState, enabled, style, ...rest } = this.props
    const isCovered = enabled && activityState === 0
    return createElement(View, {
      ...rest,
      hidden: isCovered,
      style: [style, isCovered && { display: 'none' }],
    })
  }
}

module.exports = {
  enableScreens() {},
  screensEnabled: () => true,
  Screen: Animated.createAnimatedComponent(Screen),
  ScreenContainer: View,
}
