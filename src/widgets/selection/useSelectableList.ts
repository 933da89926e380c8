import { useCallback, useMemo, useState } from 'react';

type SelectableList<Id> = {
  /** The ids that can be selected, in the order of the list. */
  options: readonly Id[];
  initialSelection?: readonly Id[];
};

/** The selected items of a list, without those that have been removed from it. */
export function useSelectableList<Id extends string | number>({ options, initialSelection }: SelectableList<Id>) {
  const [chosen, setChosen] = useState<ReadonlySet<Id>>(() => new Set(initialSelection));

  const selected = useMemo(() => {
    const listed = new Set(options);
    const left = [...chosen].filter((id) => listed.has(id));
    return left.length === chosen.size ? chosen : new Set(left);
  }, [chosen, options]);

  // Stable, so that rows don't re-render.
  const handleToggleItem = useCallback((id: Id) => {
    setChosen((ids) => (ids.has(id) ? new Set([...ids].filter((other) => other !== id)) : new Set([...ids, id])));
  }, []);

  const handleToggleAll = (selectsAll = selected.size !== options.length) =>
    setChosen(new Set(selectsAll ? options : []));

  const hasSelectedAll = selected.size > 0 && options.every((id) => selected.has(id));
  return { selected, hasSelectedAll, handleToggleItem, handleToggleAll };
}
