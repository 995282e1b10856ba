import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

type AnnouncementProps = {
  /** Another one for each announcement, also when the words are the same. */
  id: string;
  words: string;
};

/** Has a screen reader say what nobody's finger or cursor is on; shows nothing. */
export default function Announcement({ id, words }: AnnouncementProps) {
  useEffect(() => {
    if (words) AccessibilityInfo.announceForAccessibility(words);
  }, [id, words]);
  return null;
}
