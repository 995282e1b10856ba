import type { ComponentProps, CSSProperties } from 'react';

import type PhoneLockedAway from './LockedAway';

/** Covered controls could still be reached with the Tab key, were they not inert. */
export default function LockedAway({ locked, children }: ComponentProps<typeof PhoneLockedAway>) {
  return (
    <div inert={locked} style={fill}>
      {children}
    </div>
  );
}

const fill: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0, minWidth: 0 };
