/*
 * Signs the player in with Google in three steps: the user, the tokens, then a check of the id
 * token's signature. Only after that check do the profile and tokens go to the account manager and
 * the caller. Cancelling gives a cancelled credential, a failed check gives null, and other client
 * errors throw.
 */
using Tilewind.App.Contexts;

namespace Tilewind.Player.Login.Platforms.Google;

public sealed class GoogleSignInManager(IContext context) : PlatformManager(context)
{
    private readonly IGoogleSignInClient _googleAuth = context.Resolve<IGoogleSignInClient>();

    public override async Task<PlatformCredentialData?> LoginAsync()
    {
        if (await GoogleLoginAsync() is not { } user)
            return new GoogleCredentialData { Cancelled = true };

        GoogleTokenResponse tokens = await GetTokenResponseAsync();
        if (await _googleAuth.ValidateSignatureAsync(tokens.IdToken) is { } error)
        {
            LogError($"Google id token validation failed with error: {error}");
            return null;
        }

        AccountManager.UpdateGoogleInfo(tokens.IdToken, user.GivenName, user.PictureUrl, user.Email);
        return new GoogleCredentialData { AccessToken = tokens.AccessToken, IdToken = tokens.IdToken };
    }

    public override void Logout() => _googleAuth.SignOut();

    /// <summary>Returns null when the player cancels.</summary>
    private async Task<GoogleUserInfo?> GoogleLoginAsync()
    {
        (GoogleUserInfo? user, string? error) = await _googleAuth.SignInAsync(allowCached: true);
        // A result with neither error nor user also counts as cancelled. The match is
        // case-sensitive and depends on the wording of the client's error.
        return error is null || error.Contains("cancelled", StringComparison.Ordinal)
            ? user
            : throw Failure($"Google login failed with error: {error}", error);
    }

    private async Task<GoogleTokenResponse> GetTokenResponseAsync()
    {
        (GoogleTokenResponse? tokens, string? error) = await _googleAuth.GetTokenResponseAsync();
        // The value decides: an error text matters only when no tokens came.
        return tokens ?? throw Failure($"Google getting token failed with error: {error}", error);
    }
}
