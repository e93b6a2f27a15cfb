/*
 * Obtains push tokens, keeps them in the preferences and passes tokens and messages to one
 * registered callback each. InitializeByContext loads what the last run stored and has to come
 * first, followed by the registrations and then RefreshNotificationToken. A refresh reports the
 * stored tokens, asks for the permission, subscribes to PushMessages and finally fetches the
 * current token. On iOS the device's own token arrives separately through the scene component, and
 * the fetched token only accompanies it.
 */
using Engine.Devices;
using Engine.Storage;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Platform;
using Tilewind.Services.Permissions;

namespace Tilewind.Services.Notifications.Push;

/// <summary>The push service over the device's <see cref="PushMessages"/>. A desktop takes the way of Android.</summary>
public sealed class FirebaseNotificationService : INotificationService
{
    public const string PermissionPrefKey = "notification/permission_modal";
    public const string CachedTokenKey = "notification/cached_token";
    public const string CachedFcmTokenKey = "notification/cached_fcm_token";
    public const string AndroidPermissionPostNotifications = "android.permission.POST_NOTIFICATIONS";

    private NotificationTokenCallback? _tokenCallback;
    private Action<PushMessage>? _messageCallback;
    private FirebaseNotificationServiceGo? _tokenComponent;
    /// <summary>
    /// Set once in InitializeByContext and not updated when the player answers, so a first answer
    /// on iOS counts from the next run on.
    /// </summary>
    private bool _permissionCalled;

    /// <summary>Stays set after a refusal or an error, so that the player is asked once a run.</summary>
    private bool _requestingToken;

    /// <summary>
    /// The device's own token from native iOS code, while the field below holds the token that
    /// PushMessages gives.
    /// </summary>
    private string _cachedToken = "";
    private string _cachedFcmToken = "";

    private static bool IsAndroid => !AppDefinesConverter.EngineIos;

    public void InitializeByContext(IContext context)
    {
        _tokenComponent = new SceneObject(nameof(FirebaseNotificationServiceGo)).Add<FirebaseNotificationServiceGo>();
        _tokenComponent.OnNotificationTokenEvent += OniOSTokenReceived;
        // Android needs no earlier answer to listen for messages. On iOS an earlier run must have
        // finished the permission request.
        _permissionCalled = Preferences.GetInt(PermissionPrefKey) == 1 || IsAndroid;
        _cachedToken = Preferences.GetString(CachedTokenKey);
        _cachedFcmToken = Preferences.GetString(CachedFcmTokenKey);
    }

    public void RegisterNotificationToken(NotificationTokenCallback tokenCallback) => _tokenCallback = tokenCallback;

    public void RegisterNotificationMessage(Action<PushMessage> messageCallback)
    {
        _messageCallback = messageCallback;
        // On a first iOS run nothing is subscribed here. RequestPermissionUniversal does it later,
        // and the callback stored above is then already in place.
        if (!_permissionCalled)
            return;

        // Removed first, so that registering twice before Firebase is ready leaves only one
        // pending handler.
        FirebaseInitializer.OnInitialized -= OnFirebaseInitialized;
        if (FirebaseInitializer.IsInitialized)
            Subscribe(PushMessages.Received, OnMessageReceived);
        else
            FirebaseInitializer.OnInitialized += OnFirebaseInitialized;
    }

    public void UnRegisterNotificationToken()
    {
        // Both handlers have to go, because OnApnsToken stays subscribed until its first token
        // arrives.
        PushMessages.TokenChanged.Remove(OnTokenReceived);
        PushMessages.TokenChanged.Remove(OnApnsToken);
    }

    public void UnRegisterNotificationMessage()
    {
        // Without this, a late Firebase start would subscribe the message handler again after it
        // was removed.
        FirebaseInitializer.OnInitialized -= OnFirebaseInitialized;
        PushMessages.Received.Remove(OnMessageReceived);
    }

    public void SetUserId(string userId)
    {
    }

    public void RefreshNotificationToken() => CallRequestToken();

    public void Release()
    {
        // The component is null if InitializeByContext has not run.
        if (_tokenComponent.OrNull() is { } component)
            component.OnNotificationTokenEvent -= OniOSTokenReceived;
    }

    private static void Subscribe<T>(Listeners<T> listeners, Action<T> handler)
    {
        // Removing before adding keeps one entry per handler, since registration, Firebase start
        // and permission may each subscribe the same one.
        listeners.Remove(handler);
        listeners.Add(handler);
    }

    private static void Store(string key, string token)
    {
        Preferences.Set(key, token);
        Preferences.Save();
    }

    private void OnFirebaseInitialized()
    {
        FirebaseInitializer.OnInitialized -= OnFirebaseInitialized;
        if (_permissionCalled)
            Subscribe(PushMessages.Received, OnMessageReceived);
    }

    private void CallRequestToken()
    {
        if (_requestingToken)
            return;

        _requestingToken = true;
        if (_cachedToken.Length > 0 || _cachedFcmToken.Length > 0)
        {
            // If iOS has only the FCM token stored, the callback gets a false status, an empty
            // token and that FCM token.
            string token = IsAndroid ? _cachedFcmToken : _cachedToken;
            _tokenCallback?.Invoke(token.Length > 0, token, _cachedFcmToken);
        }

        RequestPermissions();
    }

    private void RequestPermissions()
    {
        if (IsAndroid)
            RequestPermissionAndroid();
        else
            RequestPermissionUniversal();
    }

    private void RequestPermissionAndroid()
    {
        if (AndroidPermissionsController.Instance.HasPermission(AndroidPermissionPostNotifications))
        {
            RequestPermissionUniversal();
            return;
        }

        // After a refusal nothing is subscribed or fetched, and the stored tokens reported before
        // remain the only report.
        AndroidPermissionsController.Instance.RequestPermission(AndroidPermissionPostNotifications, status =>
        {
            if (status == PermissionStatus.Granted)
                RequestPermissionUniversal();
        });
    }

    private void RequestPermissionUniversal()
    {
        // Subscribed before the request starts, so a token or message that arrives meanwhile is
        // not missed.
        Subscribe(PushMessages.TokenChanged, OnTokenReceived);
        Subscribe(PushMessages.Received, OnMessageReceived);
        PushMessages.ExportsDeliveryMetrics = true;
        TryRefreshNotifTokenAsync().Forget();
    }

    private async Task TryRefreshNotifTokenAsync()
    {
        _requestingToken = true;
        await PushMessages.RequestPermission();
        // Written whatever the answer was, because the result of the request is not examined. It
        // records that the player was asked, which InitializeByContext reads in the next run.
        Preferences.Set(PermissionPrefKey, 1);
        Preferences.Save();
        if (_cachedToken.Length > 0)
            _tokenCallback?.Invoke(true, _cachedToken, _cachedFcmToken);

        Subscribe(PushMessages.TokenChanged, OnApnsToken);
        SetFcmToken(await PushMessages.GetToken());
        // Reached only when both awaits succeed, and allows a later refresh to run the whole
        // sequence again.
        _requestingToken = false;
    }

    /// <summary>
    /// Stores the token on both platforms but reports it only on Android, where it is itself the
    /// address. On iOS it goes out as the third argument of the next report.
    /// </summary>
    private void SetFcmToken(string token)
    {
        _cachedFcmToken = token;
        Store(CachedFcmTokenKey, token);
        if (IsAndroid)
            _tokenCallback?.Invoke(token.Length > 0, token, "");
    }

    private void OnTokenReceived(string token) => SetFcmToken(token);

    private void OnApnsToken(string token)
    {
        // Serves for a single token and then removes itself. OnTokenReceived stays subscribed for
        // later ones.
        PushMessages.TokenChanged.Remove(OnApnsToken);
        SetFcmToken(token);
    }

    /// <summary>
    /// Only stores the token. The callback learns of it when a running or later refresh reports the
    /// cached tokens.
    /// </summary>
    private void OniOSTokenReceived(string token)
    {
        Store(CachedTokenKey, token);
        _cachedToken = token;
    }

    private void OnMessageReceived(PushMessage message) => _messageCallback?.Invoke(message);
}
