import { createContext } from 'react';

/** Within a sheet without a spoken name of its own: its first heading carries this id and names it. */
export const TitleIdContext = createContext<string | undefined>(undefined);
