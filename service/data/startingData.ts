import type { Store } from '../store/store';
import { addBottles } from './bottles';
import { addCaptures } from './captures';
import { addCatalogue } from './catalogue';
import { addImports } from './imports';
import { addMembers } from './members';
import { addMessages } from './messages';
import { addNotes } from './notes';

/** Deterministic: two starts on the same day have equal data. */
export function fillStore(store: Store, { bottles }: { bottles?: number } = {}) {
  addMembers(store);
  addCatalogue(store);
  addBottles(store, bottles);
  addNotes(store);
  addImports(store);
  addCaptures(store);
  addMessages(store);
}
