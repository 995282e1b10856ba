import { setWasmUrl } from '@lottiefiles/dotlottie-react';
import player from '@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm';
import { Asset } from 'expo-asset';
import LottieView from 'lottie-react-native';

// Left to itself, the player fetches its program from hosts that are not ours.
setWasmUrl(Asset.fromModule(player).uri);

export const AnimationView = LottieView;
