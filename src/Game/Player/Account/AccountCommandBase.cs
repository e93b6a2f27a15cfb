namespace Tilewind.Player.Account;

/// <summary>Something for the account manager to do, sent in an <see cref="AccountManagerMessage"/>.</summary>
public abstract class AccountCommandBase
{
    public abstract void Execute(IAccountManager accountManager);
}
