using Engine.Storage;
using Tilewind.App.Languages;
using Tilewind.App.Platform;

namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>Owns the backend client and remembers who signed in last, so that a session can be opened again.</summary>
public sealed class BrainCloudWrapper : Component
{
    private const string ProfileIdKey = "backend/profileId";
    private const string AnonymousIdKey = "backend/anonymousId";

    private string? _profileId;
    private string? _anonymousId;

    public BrainCloudClient Client { get; } = new();

    public void Init(string serverUrl, string secretKey, string appId, string appVersion) =>
        Client.Initialize(serverUrl, secretKey, appId, appVersion);

    public void RunCallbacks() => Client.RunCallbacks();

    /// <summary>The profile id of the last sign-in, also from an earlier run; empty when there was none.</summary>
    public string GetStoredProfileId() => _profileId ??= Preferences.GetString(ProfileIdKey);

    public void ResetStoredProfileId() => _profileId = Store(ProfileIdKey, "");

    public void ResetStoredAnonymousId() => _anonymousId = Store(AnonymousIdKey, "");

    /// <param name="forceCreate">Creates an account when the user id has none.</param>
    /// <param name="extraJson">Passed to the server's sign-in handling.</param>
    public void AuthenticateAdvanced(
        AuthenticationType type,
        AuthenticationIds ids,
        bool forceCreate,
        IReadOnlyDictionary<string, object?>? extraJson,
        SuccessCallback? success,
        FailureCallback? failure,
        object? cbObject = null)
    {
        string anonymousId = GetStoredAnonymousId() is { Length: > 0 } stored ? stored : Guid.NewGuid().ToString();
        var data = new SignInRequest
        {
            type = type.ToString(),
            externalId = ids.ExternalId,
            password = ids.AuthenticationToken,
            anonymousId = anonymousId,
            forceCreate = forceCreate,
            countryCode = PlatformUtil.GetCurrentCountryCode(),
            languageCode = LanguageHelper.GetISOCodeFromSystemLanguageEx(),
            extraJson = extraJson,
        };
        Client.Authenticate(data, profileId => Remember(profileId, anonymousId), success, failure, cbObject);
    }

    /// <summary>Signs in beside the current session, which stays, as do the stored ids. No account is created.</summary>
    internal Task<ServiceReply> LookInto(AuthenticationIds ids, IReadOnlyDictionary<string, object?> extraJson) =>
        Client.SignInAsideAsync(new SignInRequest
        {
            type = nameof(AuthenticationType.Universal),
            externalId = ids.ExternalId,
            password = ids.AuthenticationToken,
            extraJson = extraJson,
        });

    /// <summary>Opens a session with the stored ids; the current one is kept if it is still valid.</summary>
    public void Reconnect(SuccessCallback? success = null, FailureCallback? failure = null, object? cbObject = null)
    {
        var data = new
        {
            type = nameof(AuthenticationType.Anonymous),
            profileId = GetStoredProfileId(),
            anonymousId = GetStoredAnonymousId(),
        };
        if (data.profileId.Length == 0)
            Client.Post(() => ServiceReply.NoSession.Deliver(success, failure, cbObject));
        else
            Client.Authenticate(data, static _ => { }, success, failure, cbObject);
    }

    private static string Store(string key, string value)
    {
        if (Preferences.GetString(key) == value)
            return value;

        if (value.Length == 0)
            Preferences.Delete(key);
        else
            Preferences.Set(key, value);

        Preferences.Save();
        return value;
    }

    private string GetStoredAnonymousId() => _anonymousId ??= Preferences.GetString(AnonymousIdKey);

    private void Remember(string profileId, string anonymousId)
    {
        _profileId = Store(ProfileIdKey, profileId);
        _anonymousId = Store(AnonymousIdKey, anonymousId);
    }
}
