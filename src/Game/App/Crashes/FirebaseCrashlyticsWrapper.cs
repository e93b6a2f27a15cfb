using Tilewind.App.Contexts;
using Tilewind.App.Platform;

namespace Tilewind.App.Crashes;

/// <summary>Collects breadcrumbs and exceptions. They are queued in order until the platform's services are ready.</summary>
public sealed class FirebaseCrashlyticsWrapper : IExceptionNotifier
{
    private const string KeyLevel = "level";
    private const string KeyProfileId = "profile_id";

    private readonly ReportFile _reports = new("Crashlytics");
    private readonly List<string> _queuedLogs = [];
    private readonly Dictionary<string, string> _queuedCustomKeys = [];
    private readonly List<Exception> _queuedExceptions = [];
    private ErrorReportingUserMainProperties? _userMainProperties;
    private bool _initialized;

    public void Initialize(IContext context)
    {
        if (_initialized)
            return;

        FirebaseInitializer.OnInitialized -= OnFirebaseInitialized;
        if (FirebaseInitializer.IsInitialized)
            OnFirebaseInitialized();
        else
            FirebaseInitializer.OnInitialized += OnFirebaseInitialized;
    }

    public void Log(string message)
    {
        if (_initialized)
            _reports.Write(message);
        else
            _queuedLogs.Add(message);
    }

    public void Notify(Exception ex)
    {
        if (_initialized)
            _reports.Write($"{ex.GetType().Name}: {ex.Message}\n{ex.StackTrace}");
        else
            _queuedExceptions.Add(ex);
    }

    public void InitializeUser(ErrorReportingUserMainProperties userProperties)
    {
        if (!_initialized)
        {
            _userMainProperties = userProperties;
            return;
        }

        _reports.Write($"user {userProperties.UserId}");
        SetCustomProperty(KeyLevel, userProperties.Level);
        SetCustomProperty(KeyProfileId, userProperties.ProfileId);
    }

    public void Restart()
    {
        // The reports continue across restarts.
    }

    public void SetCustomProperty(string key, string value)
    {
        if (_initialized)
            _reports.Write($"{key}={value}");
        else
            _queuedCustomKeys[key] = value;
    }

    private void OnFirebaseInitialized()
    {
        _initialized = true;
        LogQueued();
    }

    private void LogQueued()
    {
        if (_userMainProperties is { } user)
            InitializeUser(user);

        _userMainProperties = null;
        _queuedLogs.ForEach(Log);
        foreach ((string key, string value) in _queuedCustomKeys)
            SetCustomProperty(key, value);

        _queuedExceptions.ForEach(Notify);
        _queuedLogs.Clear();
        _queuedCustomKeys.Clear();
        _queuedExceptions.Clear();
    }
}
