// Being built: local reminders.
export const haftalikRaporKur = async (): Promise<void> => undefined;
export const haftalikRaporKaldir = async (): Promise<void> => undefined;
export const uyelikHatirlatmaKaldir = async (): Promise<void> => undefined;
