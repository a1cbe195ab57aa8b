import { format } from 'date-fns/format';

/** "05/03/2025 21:07", in the device's time. */
export const formatDate = (date: Date) => format(date, 'dd/MM/yyyy HH:mm');
