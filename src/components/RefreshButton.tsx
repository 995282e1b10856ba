type RefreshButtonProps = { refreshing: boolean; onRefresh: () => void };

/** On a phone a list is refreshed by pulling it down, so there is nothing to press. */
export default function RefreshButton(_props: RefreshButtonProps) {
  return null;
}
