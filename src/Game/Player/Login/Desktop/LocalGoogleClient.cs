using Tilewind.Player.Login.Platforms;
using Tilewind.Player.Login.Platforms.Google;

namespace Tilewind.Player.Login.Desktop;

/// <summary>Answers for Google's client with one of the <see cref="LocalAccounts"/>.</summary>
public sealed class LocalGoogleClient(LocalAccounts accounts) : IGoogleSignInClient
{
    private LocalAccount? _account;

    /// <summary>Always asks, so that the player can pick another account after a failed sign-in.</summary>
    public async Task<ClientResult<GoogleUserInfo>> SignInAsync(bool allowCached)
    {
        _account = await accounts.ChooseAsync(AccountType.Google);
        return _account is null ? new(null, "The sign-in was cancelled.") : new(new GoogleUserInfo(_account.Name, "", ""));
    }

    public Task<ClientResult<GoogleTokenResponse>> GetTokenResponseAsync() => Task.FromResult(_account is null
        ? new ClientResult<GoogleTokenResponse>(null, "Nobody is signed in.")
        : new ClientResult<GoogleTokenResponse>(new GoogleTokenResponse(_account.Token, _account.Token)));

    public Task<string?> ValidateSignatureAsync(string idToken) =>
        Task.FromResult(idToken == _account?.Token ? null : "The token is not the signed-in account's.");

    public void SignOut() => _account = null;
}
