const link = /https?:\/\/\S+|www\.\S+|[a-z\d][a-z\d-]{1,61}[a-z\d]\.[a-z]{2,}\S*/i;

/** Whether a text contains something that looks like a web address. */
export const hasLinks = (text?: string) => !!text && link.test(text);
