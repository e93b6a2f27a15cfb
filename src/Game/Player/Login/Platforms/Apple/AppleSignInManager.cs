/*
 * Signs the player in with Apple and turns the callbacks of Apple's client into one awaitable
 * result. LoginAsync makes a random nonce, gives the client only its hash, and returns the raw
 * nonce with the tokens, so that whoever checks the id token can hash it and compare. Update has
 * to keep running meanwhile, because the callbacks come from it.
 */
using System.Text;
using Tilewind.App.Contexts;

namespace Tilewind.Player.Login.Platforms.Apple;

public sealed class AppleSignInManager(IContext context) : PlatformManager(context)
{
    private const int NonceLength = 32;
    /// <summary>
    /// OnError turns this code into a null result, and other codes into an exception.
    /// </summary>
    private const int CancelledErrorCode = 1001;

    /// <summary>
    /// Null where no client is registered; LoginAsync then logs an error and returns null.
    /// </summary>
    private readonly IAppleSignInClient? _appleAuthManager = context.Resolve<IAppleSignInClient?>(allowNull: true);

    public override void Update() => _appleAuthManager?.Update();

    public override async Task<PlatformCredentialData?> LoginAsync()
    {
        if (_appleAuthManager is null)
        {
            LogError("Apple login is not supported on this platform.");
            return null;
        }

        string rawNonce = GenerateRandomString(NonceLength);
        if (await LoginWithAppleAsync(_appleAuthManager, rawNonce) is not { } credential)
            return new AppleCredentialData { Cancelled = true };

        string idToken = Encoding.UTF8.GetString(credential.IdentityToken);
        string authorizationCode = Encoding.UTF8.GetString(credential.AuthorizationCode);
        // Name and e-mail address may be null here, on a later sign-in for instance.
        AccountManager.UpdateAppleInfo(idToken, credential.FamilyName, credential.GivenName, credential.Email);
        return new AppleCredentialData { AccessToken = authorizationCode, IdToken = idToken, RawNonce = rawNonce };
    }

    public override void Logout()
    {
        // Apple's client keeps no sign-in.
    }

    /// <summary>Returns null when the player cancels.</summary>
    private static Task<AppleIdCredential?> LoginWithAppleAsync(IAppleSignInClient client, string rawNonce)
    {
        // Completed by whichever callback comes first; the TrySet calls ignore a later one instead
        // of throwing.
        var result = new TaskCompletionSource<AppleIdCredential?>();
        client.LoginWithAppleId(GenerateSHA256NonceFromRawNonce(rawNonce), OnSuccess, OnError);
        return result.Task;

        void OnSuccess(object credential)
        {
            if (credential is AppleIdCredential appleId)
                result.TrySetResult(appleId);
            else
                result.TrySetException(Failure("Apple login failed. invalid credential.", "Invalid Apple credential type."));
        }

        void OnError(int code, string error)
        {
            if (code == CancelledErrorCode)
                result.TrySetResult(null);
            else
                result.TrySetException(
                    Failure($"Apple login failed - code: {code}, error: {error}", $"Apple login failed: {error}"));
        }
    }
}
