export type Notice = {
  /** SPDX identifier of the licence. */
  licenses: string;
  repository: string;
  licenseUrl: string;
  parents: string;
};

/** The keys of the table are "name@version", and a name may begin with "@", too. */
export const readNotices = (table: Record<string, Notice>) =>
  Object.entries(table).map(([key, notice]) => {
    const end = key.lastIndexOf('@');
    return { key, name: key.slice(0, end), version: key.slice(end + 1), ...notice };
  });
