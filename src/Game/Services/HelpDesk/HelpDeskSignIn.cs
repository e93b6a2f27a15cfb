using Engine.Storage;
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Account;
using Tilewind.Core.Connectivity;
using Tilewind.Player;
using Tilewind.Player.Database;
using Tilewind.Player.Database.Records;
using Tilewind.Services.HelpDesk.Messaging;

namespace Tilewind.Services.HelpDesk;

/// <summary>Signs the player in at the messaging service, with a token from the backend that is kept until it expires.</summary>
/// <remarks>
/// Token and sign-in belong to one backend account, and are dropped as soon as another is signed in. One sign-in runs at a time.
/// The token is a credential: never log it.
/// </remarks>
internal sealed class HelpDeskSignIn(IMessagingService service)
{
    /// <summary>The preference with the profile id that the stored token was issued for.</summary>
    private const string TokenOwnerKey = "HelpDesk.TokenOwner";
    private const int MostAttempts = 3;
    private const double RetrySeconds = 1;

    private IAccountManager _accountManager = null!;
    private BrainCloudManager _brainCloudManager = null!;
    private Task<bool> _lastLogin = Task.FromResult(false);
    private bool _loggedIn;

    private static DateTimeOffset Now => GameLoop.Current.Clock.GetUtcNow();

    private bool IsLoggedIn => _loggedIn && service.IsLoggedIn;

    public void Init(IAccountManager accountManager, BrainCloudManager brainCloudManager) =>
        (_accountManager, _brainCloudManager) = (accountManager, brainCloudManager);

    /// <summary>Returns whether the player is signed in afterwards. It fails quietly while the backend can't be asked.</summary>
    public Task<bool> TryLogin() => _lastLogin = LoginAfterAsync(_lastLogin);

    /// <summary>Forgets the token, also if the service refuses the sign-out.</summary>
    public void Logout()
    {
        if (service.Logout() is { IsSuccess: false } result)
            LogError($"Zendesk Logout Failed! Error Message: {result.ErrorMessage}");

        _loggedIn = false;
        ResetJwtToken();
    }

    private static void LogError(string message) => QzvDebug.LogError(LogCat.HelpDesk, message);

    private static void ResetJwtToken()
    {
        if (DbManager.LoadData<ZendeskAuthenticationDataModel>() is not null)
            UpdateJwtToken("", expiry: 0);
    }

    private static void UpdateJwtToken(string token, long expiry)
    {
        if (DbManager.LoadData<ZendeskAuthenticationDataModel>() is null)
            DbManager.SaveData(new ZendeskAuthenticationDataModel());

        DbManager.UpdateData<ZendeskAuthenticationDataModel>(
            record => (record.JwtToken, record.JwtTokenExpirationDateUtcSeconds) = (token, expiry));
    }

    private static string Describe(LoginError? error) => error switch
    {
        null => "Null",
        LoginError.UnknownFailure => "Unknown",
        LoginError.InvalidJwt => "Invalid Jwt",
        LoginError.DifferentUserAlreadyLoggedIn => "Different User Already Logged In",
        LoginError.RequestedUserAlreadyLoggedIn => "Requested User Already Logged In",
        LoginError.UserNotFound => "User Not Found",
        _ => "Unrecognized Error",
    };

    private async Task<bool> LoginAfterAsync(Task<bool> previous)
    {
        // This only waits; a failure of the previous sign-in went to its own caller.
        await Task.WhenAny(previous);
        if (!_brainCloudManager.IsAuthenticated)
            return false;

        DropFormerAccount();
        for (int attempt = 1; !IsLoggedIn; attempt++)
        {
            if (!ConnectivityStatusManager.ConnectivityReachable
                || await GetOrGenerateJwtTokenAsync() is not { Length: > 0 } token)
                return false;

            LoginResult result = await service.LoginAsync(token);
            _loggedIn = result.IsSuccess;
            if (!result.IsSuccess && !await PrepareRetryAsync(result, attempt))
                return false;
        }

        return true;
    }

    private void DropFormerAccount()
    {
        if (Preferences.GetString(TokenOwnerKey) == _brainCloudManager.ProfileId)
            return;

        Logout();
        Preferences.Set(TokenOwnerKey, _brainCloudManager.ProfileId);
    }

    /// <summary>Returns whether another attempt makes sense, which it does only after an expired token.</summary>
    private static async Task<bool> PrepareRetryAsync(LoginResult result, int attempt)
    {
        bool hasExpired = result.Error == LoginError.ExpiredJwt;
        if (hasExpired)
            ResetJwtToken();
        else
            LogError($"Zendesk Login Failed! Failure Reason: {Describe(result.Error)}, Error Message: {result.ErrorMessage}");

        if (hasExpired && attempt >= MostAttempts)
        {
            LogError("Exceeded maximum login attempts due to expired JWT. Exiting TryLogin safely.");
            return false;
        }

        await Frames.Delay(RetrySeconds, unscaled: true);
        return hasExpired;
    }

    /// <summary>Returns null if the backend gives no token.</summary>
    private async Task<string?> GetOrGenerateJwtTokenAsync()
    {
        if (DbManager.LoadData<ZendeskAuthenticationDataModel>() is { JwtToken.Length: > 0 } stored
            && stored.JwtTokenExpirationDateUtcSeconds >= Now.ToUnixTimeSeconds())
            return stored.JwtToken;

        var answered = new TaskCompletionSource<BCZendeskJwtResponseData?>();
        _brainCloudManager.RequestJwtForZendesk(
            _accountManager.Profile, reply => answered.TrySetResult(reply.Response), () => answered.TrySetResult(null));
        if (await answered.Task is not { } answer)
        {
            LogError("Failed to Generate JWT Token");
            LogError("JWT generation error: JWT token generation failed.");
            return null;
        }

        UpdateJwtToken(answer.Token ?? "", Now.AddSeconds(answer.TokenExpiresAfter).ToUnixTimeSeconds());
        return answer.Token;
    }
}
