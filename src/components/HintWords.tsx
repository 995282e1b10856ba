type HintWordsProps = { id: string; words: string | undefined };

/** Holds a hint that nothing on the screen says, for `describedBy`. Phones need no element for it. */
export default function HintWords(_props: HintWordsProps) {
  return null;
}
