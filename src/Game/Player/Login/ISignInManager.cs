namespace Tilewind.Player.Login;

/// <summary>Signs the player in at other services.</summary>
public interface ISignInManager
{
    Task Initialize();

    /// <summary>Where the player is signed in.</summary>
    IReadOnlyList<AccountType> GetAuthSources();

    /// <summary>Signs the player out on this machine.</summary>
    void Reset();
}
