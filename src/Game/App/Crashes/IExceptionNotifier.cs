using Tilewind.App.Contexts;

namespace Tilewind.App.Crashes;

/// <summary>A service that gathers crashes and failures.</summary>
public interface IExceptionNotifier
{
    void Initialize(IContext context);

    /// <summary>Adds a breadcrumb that later reports include.</summary>
    void Log(string message);

    void Notify(Exception ex);

    void InitializeUser(ErrorReportingUserMainProperties userProperties);

    void Restart();

    void SetCustomProperty(string key, string value);
}
