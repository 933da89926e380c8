import type { HeldRowProps } from './types';

/** Phones move the row beside the app's own work: there the list holds it by itself. */
export const listHoldsRows = true;

export const HeldRow = <Row,>({ children }: HeldRowProps<Row>) => children;
