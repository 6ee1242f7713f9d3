/** An account at another bank. The numbers are texts: they may begin with zeros. */
export interface AlternateBankingDetails {
  accountName: string;
  /** Six digits. */
  bsb: string;
  accountNumber: string;
}
