import LottieView from 'lottie-react-native';
import { StyleSheet, View } from 'react-native';

type AnimationPlayerProps = { document: Record<string, unknown>; loop: boolean; speed: number };

/** Plays a downloaded animation over the whole layer. In a module of its own: few celebrations need it. */
export default function AnimationPlayer({ document, loop, speed }: AnimationPlayerProps) {
  return (
    <View pointerEvents="none" aria-hidden style={StyleSheet.absoluteFill}>
      <LottieView
        source={document as never}
        autoPlay
        loop={loop}
        speed={speed}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
