/** Fields of a support ticket that don't go as plain form fields. */
export const NonPrimitiveSupportTicketAttributes = ['metadata', 'attachments'] as const;
