/*
 * Ties platform accounts to an identity user and, through that user's display name, to the game
 * account. InitContext comes first, as it makes the platform managers; Initialize then refreshes
 * the stored user or signs in anonymously. LogInAsync gets a credential from the platform and
 * links it to the current user. If another user owns the platform account, that user's session is
 * returned, and the caller decides between SwitchTo and TakeOverAsync. A regained connection
 * repeats the anonymous sign-in where it is still needed, and Restart detaches the event handlers.
 */
using Tilewind.App;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Identity;
using Tilewind.Player.Login.Identity;
using Tilewind.Player.Login.Platforms;
using Tilewind.Player.Login.Platforms.Apple;
using Tilewind.Player.Login.Platforms.Facebook;
using Tilewind.Player.Login.Platforms.Google;

namespace Tilewind.Player.Login;

/// <inheritdoc cref="ISignInManager"/>
public sealed class FirebaseSignInManager(IIdentityService defaultAuth) : ISignInManager
{
    public const string FacebookAuthProviderId = "facebook.com";
    public const string GoogleAuthProviderId = "google.com";
    public const string AppleAuthProviderId = "apple.com";

    /// <summary>
    /// Empty until InitContext, and with an Apple entry on iOS only. Looking up a type without an
    /// entry throws, which LogInAsync turns into an error result.
    /// </summary>
    private readonly OrderedDictionary<AccountType, PlatformManager> _platformManagers = [];
    private readonly IIdentityService _auth = defaultAuth;
    private IUpdateDispatcher? _updateDispatcher;
    private IAccountManager? _accountManager;

    public bool IsLoggedIn => GetAuthSources().Count > 0;

    public string? CurrentUserId => User?.UserId;

    public string CurrentDisplayName => User?.DisplayName ?? "";

    public string CurrentAvatar => User?.PhotoUrl ?? "";

    public string CurrentEmail => User?.Email ?? "";

    private static bool IsOnline => ConnectivityStatusManager.ConnectivityReachable;

    private IdentityUser? User => _auth.CurrentUser;

    public void InitContext(IContext context)
    {
        _updateDispatcher = context.Resolve<IUpdateDispatcher>();
        _accountManager = context.Resolve<IAccountManager>();
        // Assigned by key, so a repeated InitContext replaces the managers, where Add would throw.
        _platformManagers[AccountType.Facebook] = new FacebookManager(context);
        _platformManagers[AccountType.Google] = new GoogleSignInManager(context);
        if (AppDefinesConverter.EngineIos)
            _platformManagers[AccountType.Apple] = new AppleSignInManager(context);

        Subscribe();
        // Serves a stored user whose linked id was not written in an earlier run. Without a user
        // it returns at once.
        TrySetLinkedUserIdAsync().Forget();
    }

    public string? GetLinkedUserId() => User?.DisplayName;

    public async Task Initialize()
    {
        if (User is not null)
        {
            // The account loads and logs in without waiting for the service, and needs the linked id by then.
            MultiDevice.ValidateAuthUser(GetLinkedUserId());
            await TryReloadUserAsync();
        }

        // The reload signs out a user whom the service no longer knows, so a new one may be needed
        // even if there was one above.
        await EnsureLinkedUserAsync();
        PostSignin();
    }

    public async Task<bool> TrySignInAnonymouslyAsync()
    {
        // A user of either kind will do, so a linked player is not replaced by an anonymous one.
        if (User is not null)
            return true;

        if (!IsOnline)
        {
            LogError("Can't Sign in anonymously, no internet connection.");
            return false;
        }

        try
        {
            await _auth.SignInAnonymouslyAsync();
            return true;
        }
        catch (IdentityException failure)
        {
            LogError($"Sign in anonymously failed: {failure}");
            return false;
        }
    }

    public async Task<LoginResultData> LogInAsync(AccountType accountType)
    {
        // Checked before the platform is asked, so the player does not go through a sign-in that
        // could add nothing.
        if (GetAuthSources().Contains(accountType))
            return Fail($"FirebaseSignInManager: {accountType} is already logged in", $"already logged in by {accountType}");

        if (!IsOnline)
            return Fail($"Can't login to {accountType}, no internet connection.");

        PlatformCredentialData? data;
        // A failure of the platform becomes an error result, except OperationCanceledException,
        // which passes to the caller. A player who cancels normally shows up in the Cancelled flag
        // instead.
        try
        {
            data = await _platformManagers[accountType].LoginAsync();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            return Fail($"{accountType} login failed: {failure}");
        }

        // Tested before the credential, so that a cancelled login is not reported as a failure.
        if (data is { Cancelled: true })
            return new LoginResultData(Cancelled: true);

        // A null result ends here too, as GetCredentialFromData maps it to null.
        if (GetCredentialFromData(data) is not { } credential)
            return Fail($"{accountType} login failed and credential was null.", $"could not get {accountType} credential");

        // Linking needs a current user. If the sign-in at the start failed there is none yet, so
        // it is tried again now.
        return await TrySignInAnonymouslyAsync()
            ? await LinkAsync(credential, accountType)
            : new LoginResultData(Error: $"there is no user to link {accountType} to");
    }

    public void SwitchTo(IdentityReply session)
    {
        _auth.SwitchTo(session);
        // Matters for a user without a linked id; an existing one stays as it is.
        TrySetLinkedUserIdAsync().Forget();
    }

    public async Task<LoginResultData> TakeOverAsync(IdentityReply session, string userId)
    {
        // The renamed session is awaited before SwitchTo runs, so a refused rename leaves the
        // current user in place.
        try
        {
            // The former id must be gone first: the next start makes the linked id of the current user the device's user id.
            SwitchTo(await _auth.UpdateDisplayNameAsync(session, userId));
            return new LoginResultData(Success: true);
        }
        catch (IdentityException failure)
        {
            return Fail($"Failed to replace the linked user id: {failure}", failure.Message);
        }
    }

    public string LogOut()
    {
        // An anonymous user is refused here and stays signed in, whereas Reset signs that user out
        // as well.
        if (!IsLoggedIn)
        {
            LogError("Calling LogOut when AuthUser.IsAnonymous is true");
            return "User is not logged in";
        }

        LogOutFromAllPlatforms();
        return "";
    }

    /// <summary>
    /// Ends only the platform's own session. The identity user keeps its link, so GetAuthSources
    /// still names the platform.
    /// </summary>
    public void LogOutPlatform(AccountType accountType) => _platformManagers[accountType].Logout();

    /// <summary>
    /// Worked out from the user's provider ids at each call. Ids without an account type are
    /// dropped: google.com and password together give Google alone.
    /// </summary>
    public IReadOnlyList<AccountType> GetAuthSources() =>
        [.. (User?.ProviderIds ?? []).Select(AccountTypeOf).Where(static type => type != AccountType.None)];

    /// <summary>The display name is left out: the backend password follows from it.</summary>
    public string LogFirebaseProfile() =>
        $"IsLoggedIn: {IsLoggedIn}\nIsAnonymous: {User?.IsAnonymous}\nEmail: {CurrentEmail}\nPhotoUrl: {CurrentAvatar}\n"
        + $"[{string.Join(',', GetAuthSources())}]";

    public void Reset() => LogOutFromAllPlatforms();

    public void Restart() => Unsubscribe();

    private static AccountType AccountTypeOf(string providerId) => providerId switch
    {
        FacebookAuthProviderId => AccountType.Facebook,
        GoogleAuthProviderId => AccountType.Google,
        AppleAuthProviderId => AccountType.Apple,
        _ => AccountType.None,
    };

    /// <summary>
    /// Apple and the iOS variant of Facebook pass the raw nonce beside the ID token, because the
    /// receiver needs it to check the nonce within that token.
    /// </summary>
    private static IdentityCredential? GetCredentialFromData(PlatformCredentialData? data) => data switch
    {
        GoogleCredentialData google => new(GoogleAuthProviderId, google.AccessToken, google.IdToken),
        FacebookDefaultCredentialData facebook => new(FacebookAuthProviderId, facebook.AccessToken),
        FacebookIosCredentialData limited => new(FacebookAuthProviderId, limited.AccessToken, limited.IdToken, limited.RawNonce),
        AppleCredentialData apple => new(AppleAuthProviderId, apple.AccessToken, apple.IdToken, apple.RawNonce),
        _ => null,
    };

    private static void LogError(string message) => QzvDebug.LogError(LogCat.Login, message);

    /// <summary>
    /// Logs the detailed message and returns the short one; without a short one, the caller gets
    /// the logged text.
    /// </summary>
    private static LoginResultData Fail(string logMessage, string? error = null)
    {
        LogError(logMessage);
        return new LoginResultData(Error: error ?? logMessage);
    }

    private async Task TryReloadUserAsync()
    {
        try
        {
            await _auth.ReloadAsync();
        }
        catch (IdentityException)
        {
            // The stored user serves until the service can be reached.
        }
    }

    /// <summary>
    /// Runs at the start and whenever the connection returns, so a player whose first start was
    /// offline still gets a user.
    /// </summary>
    private async Task EnsureLinkedUserAsync()
    {
        if (await TrySignInAnonymouslyAsync())
            TrySetLinkedUserIdAsync().Forget();
    }

    private void PostSignin()
    {
        // The linked id can still be empty for a user made a moment ago, as EnsureLinkedUserAsync
        // does not wait for it to be written, and is null if the sign-in failed.
        MultiDevice.ValidateAuthUser(GetLinkedUserId());
        CrashLoggerService.Log($"AuthUserID: {CurrentUserId}");
    }

    /// <summary>It never overwrites an existing linked id.</summary>
    private async Task TrySetLinkedUserIdAsync()
    {
        // The pattern also fails for a null user, and an account manager or uid that is missing
        // ends the method too, so it can be called at any stage of the start.
        if (User is not { DisplayName.Length: 0 } || _accountManager?.Profile.Uid is not { Length: > 0 } userId)
            return;

        // After a sign-out that was cut short, the profile can still be the former player's, who would be back at the next start.
        if (userId != MultiDevice.GetUserId())
            return;

        // The callers do not await this task, so a failure is logged here. The name then stays
        // empty, and the next sign-in, link or reconnection tries again.
        try
        {
            await _auth.UpdateDisplayNameAsync(userId);
        }
        catch (IdentityException failure)
        {
            LogError($"Failed to set linked user id: {failure}");
        }
    }

    private async Task<LoginResultData> LinkAsync(IdentityCredential credential, AccountType accountType)
    {
        // Checked again, because the connection can drop while the player is busy with the
        // platform's sign-in.
        if (!IsOnline)
            return Fail($"Can't link {accountType}, no internet connection.");

        try
        {
            await _auth.LinkAsync(credential);
            TrySetLinkedUserIdAsync().Forget();
            return new LoginResultData(Success: true);
        }
        catch (IdentityException failure) when (failure.ErrorCode == IdentityErrorCodes.CredentialAlreadyInUse)
        {
            // Another user has the platform account, so that user's session is fetched instead. A
            // valid credential that comes with the failure is preferred to the one just tried.
            return await FindOwnerAsync(
                failure.UpdatedCredential is { IsValid: true } updated ? updated : credential, accountType);
        }
        catch (IdentityException failure)
        {
            return Fail($"{accountType} linking failed: {failure}", failure.Message);
        }
    }

    private async Task<LoginResultData> FindOwnerAsync(IdentityCredential credential, AccountType accountType)
    {
        if (!IsOnline)
            return Fail($"Can't signin with {accountType} to firebase, no internet connection.");

        try
        {
            // The current user stays signed in. The result carries neither success nor error, only
            // the other user, until the caller has chosen.
            return new LoginResultData(OtherUser: await _auth.SignInAsync(credential));
        }
        catch (IdentityException failure)
        {
            return Fail(
                $"{accountType} firebase signin failed - errorCode: {failure.ErrorCode}, exception: {failure}", failure.Message);
        }
    }

    private void LogOutFromAllPlatforms()
    {
        // The identity user goes first, so it is signed out even if a platform's logout throws.
        _auth.SignOut();
        foreach (PlatformManager manager in _platformManagers.Values)
            manager.Logout();
    }

    private void Subscribe()
    {
        // Keeps a repeated InitContext from attaching the handlers twice to the same dispatcher,
        // which would update each manager twice. Removing a handler that is not attached does
        // nothing.
        Unsubscribe();
        _updateDispatcher!.OnUpdate += Update;
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
    }

    private void Unsubscribe()
    {
        // The dispatcher is null if Restart comes without an earlier InitContext.
        _updateDispatcher?.OnUpdate -= Update;
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
    }

    private void Update()
    {
        foreach (PlatformManager manager in _platformManagers.Values)
            manager.Update();
    }

    private void OnConnectivityChanged(bool isConnected)
    {
        // With a user already present, this only retries a linked id that is still empty.
        if (isConnected)
            EnsureLinkedUserAsync().Forget();
    }
}
