/*
 * Gives both versions of `SwipeBack` one shape; only iOS reads beyond `children`.
 */
import type { ReactNode } from 'react';

export type SwipeBackProps = { enabled: boolean; onBack: () => void; children: ReactNode };
