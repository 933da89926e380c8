import type { Store } from '../store/store';
import { addBottles } from './bottles';
import { addCatalogue } from './catalogue';
import { addMembers } from './members';
import { addNotes } from './notes';

/** Built by rules, without chance: two starts on the same day are equal. */
export function fillStore(store: Store, { bottles }: { bottles?: number } = {}) {
  addMembers(store);
  addCatalogue(store);
  addBottles(store, bottles);
  addNotes(store);
}
