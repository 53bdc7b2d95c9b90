/** A whole rating without decimals, any other in its shortest form. */
export const formatRating = (rating?: number | string | null) => String(parseFloat(String(rating ?? 0)));
