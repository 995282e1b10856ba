import { useState } from 'react';

/** The key of one request: made when it is first sent, and the same for each further try, also with other words. */
export function useRequestKey(prefix: 'employee-request' | 'employee-ot') {
  const [keeper] = useState(() => {
    let key = '';
    return () => (key ||= `${prefix}-${Date.now()}-${Math.random().toString(36).slice(2)}`);
  });
  return keeper;
}
