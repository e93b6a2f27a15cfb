/*
 * Keeps the account picked in the sign-in dialog in one field, from which the token, the login
 * result and the profile are derived. A login has to precede the token and the profile query.
 * LogOut takes both away but leaves the stored account, which can be picked again.
 */
using System.Text.Json.Nodes;
using Tilewind.Player.Login.Platforms;
using Tilewind.Player.Login.Platforms.Facebook;

namespace Tilewind.Player.Login.Desktop;

/// <summary>Answers for Facebook's client with one of the <see cref="LocalAccounts"/>.</summary>
public sealed class LocalFacebookClient(LocalAccounts accounts) : IFacebookClient
{
    private LocalAccount? _account;

    public bool IsInitialized { get; private set; }

    public FacebookAccessToken? CurrentAccessToken =>
        _account is null ? null : new FacebookAccessToken(_account.Id, _account.Token);

    public void Init(FacebookClientOptions options) => IsInitialized = true;

    public async Task<FacebookLoginResult> LogInWithReadPermissionsAsync(IReadOnlyList<string> permissions)
    {
        // A cancelled dialog yields null, which also drops the account of an earlier login.
        _account = await accounts.ChooseAsync(AccountType.Facebook);
        return new FacebookLoginResult(Cancelled: _account is null);
    }

    /// <summary>The only query that the game sends asks for the player's profile.</summary>
    public Task<ClientResult<string>> GetAsync(string query) => Task.FromResult(_account is null
        ? new ClientResult<string>(null, "Nobody is logged in.")
        : new ClientResult<string>(new JsonObject { ["id"] = _account.Id, ["name"] = _account.Name }.ToJsonString()));

    public void LogOut() => _account = null;
}
