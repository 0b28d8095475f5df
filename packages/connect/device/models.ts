/** The device models by their internal code, with the colours that their cases come in. */
export const models: Record<string, { name: string; colors: Record<string, string> }> = {
  QA10: { name: 'Zenta 1', colors: {} },
  QB20: { name: 'Zenta 2', colors: {} },
  QC20: { name: 'Zenta 3', colors: {} },
  QD31: { name: 'Zenta 3', colors: {} },
  QE30: { name: 'Zenta 5', colors: {} },
  QF30: { name: 'Zenta 7', colors: {} },
};
