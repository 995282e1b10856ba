import { StyleSheet, View } from 'react-native';

import { AnimationView } from '@/platform/animation';

type AnimationPlayerProps = {
  document: Record<string, unknown>;
  loop: boolean;
  speed: number;
  /** The document could be read, but it is no animation. */
  onFail: () => void;
};

/** Plays a downloaded animation over the whole layer. In a module of its own: few celebrations need it. */
export default function AnimationPlayer({ document, loop, speed, onFail }: AnimationPlayerProps) {
  return (
    <View pointerEvents="none" aria-hidden style={StyleSheet.absoluteFill}>
      <AnimationView
        source={document as never}
        autoPlay
        loop={loop}
        speed={speed}
        resizeMode="cover"
        onAnimationFailure={onFail}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
