import LottieView from 'lottie-react-native';

/** Plays an animation document. */
export const AnimationView = LottieView;
