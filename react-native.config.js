// Plans are sold on Android only, and the library's part for iPhones lacks one for Intel's simulators.
module.exports = { dependencies: { 'react-native-razorpay': { platforms: { ios: null } } } };
