using Tilewind.App.Contexts;

namespace Tilewind.App.Crashes;

/// <summary>Reports failures with what is known about the player.</summary>
public sealed class BugsnagWrapper : IExceptionNotifier
{
    private readonly Dictionary<string, object> _customProperties = [];
    private readonly ReportFile _reports = new("Bugsnag");
    private bool _initialized;
    private ErrorReportingUserMainProperties? _userProperties;

    public void Initialize(IContext context) => _initialized = true;

    /// <summary>Does nothing, because this service takes no breadcrumbs.</summary>
    public void Log(string message)
    {
    }

    public void Notify(Exception ex)
    {
        if (!_initialized)
            return;

        string user = Describe(_userProperties?.GetPropertiesDictionary() ?? []);
        _reports.Write($"{ex.Message} user {_userProperties?.UserId} {user} {Describe(_customProperties)}\n{ex.StackTrace}");
    }

    /// <summary>Sets the user of the reports. Only the first call counts, even if another player logs in later.</summary>
    public void InitializeUser(ErrorReportingUserMainProperties userProperties)
    {
        if (_initialized)
            _userProperties ??= userProperties;
    }

    public void Restart() => _initialized = false;

    public void SetCustomProperty(string key, string value)
    {
        if (_initialized)
            _customProperties[key] = value;
    }

    private static string Describe(Dictionary<string, object> properties) =>
        string.Join(' ', properties.Select(static property => $"{property.Key}={property.Value}"));
}
