export const cutOff = { overflow: 'clip' } as object;
