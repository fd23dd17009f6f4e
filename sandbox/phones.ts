/** The numbers of the people to sign in as. `world/people.ts` tells what each of them has. */
export const ANNA = '+79000000001';
export const BORIS = '+79000000002';
export const VERA = '+79000000003';
export const GLEB = '+79000000004';
export const DARIA = '+79000000005';
export const EGOR = '+79000000006';
export const ZHANNA = '+79000000007';
export const OLGA = '+79000000008';
