import { Fragment } from 'react';

/** Around all screens. On a phone the router itself knows how wide the screen's edges are. */
export const Edges = Fragment;
