import { Text, type TextProps } from 'react-native';

/** Text of which nothing may be cut off, such as a sum: where there is no room, it gets smaller. */
export default function OneLine(props: TextProps) {
  return <Text numberOfLines={1} adjustsFontSizeToFit {...props} />;
}
