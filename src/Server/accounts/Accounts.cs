/// <summary>All accounts that this machine knows.</summary>
internal sealed class Accounts(Records records)
{
    public const string Owner = "account";

    public IEnumerable<Account> all => records.Names(Owner).Select(gid => records.Get<Account>(Owner, gid));

    public Account? Find(string gid) => records.Has(Owner, gid) ? records.Get<Account>(Owner, gid) : null;

    public Account Add(string deviceId)
    {
        var gid = Ids.Next(records);
        var account = records.Get<Account>(Owner, gid);
        account.gid = gid;
        account.deviceId = deviceId;
        return account;
    }

    /// <summary>The account goes with its role.</summary>
    public void Remove(Account account)
    {
        RemoveRole(account);
        records.Remove(Owner, account.gid);
    }

    public void RemoveRole(Account account)
    {
        foreach (var list in records.Names(account.role))
            records.Remove(account.role, list);
        account.role = "";
    }
}

/// <summary>Numbers for accounts and roles. None is given twice, for the game keeps files under them.</summary>
internal sealed class Ids
{
    public int last = 1000;

    /// <summary>What is left of damaged data may have forgotten the last number, but not its owner.</summary>
    public static string Next(Records records)
    {
        var ids = records.Get<Ids>("server", "ids");
        do
            ids.last++;
        while (records.Has(Accounts.Owner, $"{ids.last}") || records.Names($"{ids.last}").Any());
        return $"{ids.last}";
    }
}
