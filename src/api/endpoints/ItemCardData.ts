import type { Id } from '@/api/replies';

/** An ad as cards and rows show it. */
export type ItemCardData = { id: Id; title?: string; thumb?: string; price?: string; [field: string]: unknown };
