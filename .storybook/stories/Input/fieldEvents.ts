export const fieldEvents = {
  onFocus: { action: 'onFocus' },
  onBlur: { action: 'onBlur' },
  onEndEditing: { action: 'onEndEditing' },
  onSubmitEditing: { action: 'onSubmitEditing' },
};
