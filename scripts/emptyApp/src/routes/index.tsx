import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

/** The least that an app can be: what it costs to start, no app of these versions can undercut. */
export default function OnlyScreen() {
  const [presses, setPresses] = useState(0);
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <Pressable accessibilityRole="button" onPress={() => setPresses(presses + 1)}>
        <Text>{`Pressed ${presses} times`}</Text>
      </Pressable>
    </View>
  );
}
