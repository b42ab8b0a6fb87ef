// In browsers this stands in for the colour library of the navigators, which weighs 8 kB. They ask it for the colour of
// shadows, and whether a page can be seen through.
const { processColor } = require('react-native')

module.exports = (name) => {
  const argb = processColor(name) ?? 0
  return {
    alpha: (opacity) =>
      opacity === undefined
        ? (argb >>> 24) / 255
        : `rgba(${(argb >> 16) & 255}, ${(argb >> 8) & 255}, ${argb & 255}, ${opacity})`,
  }
}
