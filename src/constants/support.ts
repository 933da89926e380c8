/** Fields of a support ticket that aren't sent as plain form fields. */
export const NonPrimitiveSupportTicketAttributes = ['metadata', 'attachments'] as const;
