/** The events of a text field, shown in the panel of actions. */
export const fieldEvents = {
  onFocus: { action: 'onFocus' },
  onBlur: { action: 'onBlur' },
  onEndEditing: { action: 'onEndEditing' },
  onSubmitEditing: { action: 'onSubmitEditing' },
};
