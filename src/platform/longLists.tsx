import type { ReactElement, ReactNode } from 'react';
import type { CellRendererProps, ScrollViewProps } from 'react-native';

type ListParts = {
  CellRendererComponent?: (props: CellRendererProps<unknown>) => ReactNode;
  renderScrollComponent?: (props: ScrollViewProps) => ReactElement<ScrollViewProps>;
};

/** What a long list is made of, so that it comes back as it was when its screen is uncovered. The phone's own parts do. */
export const listParts: ListParts = {};
