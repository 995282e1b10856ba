import { backendAddress } from '@/platform/backendAddress';

/** Where the REST service lives; every path is joined to it as it stands. */
export const restAddress = `${backendAddress}/api`;
