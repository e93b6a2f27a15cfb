using System.Security.Cryptography;

namespace Tilewind.Player.Login.Desktop;

/// <summary>
/// Stands in for the platforms' own sign-in, which a desktop lacks: the player picks an account of this computer.
/// </summary>
public sealed class LocalAccounts
{
    private const int IdLength = 16;
    private const int TokenLength = 48;

    private readonly PrivateJsonFile<List<LocalAccount>> _file = new("PlatformAccounts.json");

    /// <summary>Shows the dialog. A new name makes a new account. Returns null when the player cancels.</summary>
    public async Task<LocalAccount?> ChooseAsync(AccountType platform)
    {
        List<LocalAccount> all = _file.Read() ?? [];
        List<LocalAccount> known = all.FindAll(account => account.Platform == platform);
        if (await LocalSignInDialog.AskAsync(platform, known.Select(static account => account.Name)) is not { } name)
            return null;

        if (known.Find(account => account.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } chosen)
            return chosen;

        var made = new LocalAccount
        {
            Platform = platform,
            Name = name,
            Id = RandomNumberGenerator.GetHexString(IdLength, lowercase: true),
            Token = RandomNumberGenerator.GetHexString(TokenLength, lowercase: true),
        };
        _file.Write([.. all, made]);
        return made;
    }
}
