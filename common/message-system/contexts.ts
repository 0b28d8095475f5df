/** The places where context messages appear. */
export const Context = {
  getTrading: (type: string) => `trading.${type}`,
  getLegal: (page: string) => `legal.${page}`,
  getEarnDashboard: (type: 'staking' | 'yield') => `earn.dashboard.${type}`,
} as const;
