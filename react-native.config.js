// On Android the notification library receives the messages of the push service itself. A second receiver would take
// them away from it.
module.exports = {
  dependencies: { '@react-native-firebase/messaging': { platforms: { android: null } } },
}
