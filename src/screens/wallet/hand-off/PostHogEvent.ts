/** The analytics events about payments. */
export const PostHogEvent = {
  PAYMENT_METHOD_SELECTED: 'payment_method_selected',
  PAYMENT_COMPLETED: 'payment_completed',
  PAYMENT_FAILED: 'payment_failed',
} as const;
