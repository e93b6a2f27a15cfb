namespace Tilewind.Player.Login.Platforms.Google;

/// <summary>The game's interface to Google's sign-in client.</summary>
public interface IGoogleSignInClient
{
    /// <summary>When the player cancels, the error's text contains "cancelled".</summary>
    Task<ClientResult<GoogleUserInfo>> SignInAsync(bool allowCached);

    /// <summary>Refreshes expired tokens.</summary>
    Task<ClientResult<GoogleTokenResponse>> GetTokenResponseAsync();

    /// <summary>Returns the error's text, or null if the id token is signed for this client.</summary>
    Task<string?> ValidateSignatureAsync(string idToken);

    /// <summary>Forgets the saved sign-in without revoking the access token.</summary>
    void SignOut();
}
