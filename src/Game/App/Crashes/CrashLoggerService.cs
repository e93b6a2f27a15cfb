using Tilewind.App.Contexts;
using Tilewind.Services.Analytics;

namespace Tilewind.App.Crashes;

/// <summary>Forwards exceptions and breadcrumbs to all crash reporting services, on the main thread.</summary>
public static class CrashLoggerService
{
    private static readonly ProcessValue<List<IExceptionNotifier>> s_services =
        ProcessValue<List<IExceptionNotifier>>.MadeBy(static () => []);

    private static readonly ProcessValue<bool> s_initialized = new(false);

    private static readonly ProcessValue<ErrorReporter?> s_errorReporter = new(null);

    public static bool IsInitialized => s_initialized.Value;

    public static void AddService(IExceptionNotifier service)
    {
        if (!s_services.Value.Contains(service))
            s_services.Value.Add(service);
    }

    public static void Initialize(IContext context)
    {
        ForAll(service => service.Initialize(context));
        s_errorReporter.Value?.Init();
        s_initialized.Value = true;
    }

    /// <summary>Adds a breadcrumb that later reports include.</summary>
    public static void Log(string message) => ForAll(service => service.Log(message));

    public static void LogException(Exception ex) => ForAll(service => service.Notify(ex));

    public static void InitializeUser(ErrorReportingUserMainProperties userMainProperties) =>
        ForAll(service => service.InitializeUser(userMainProperties));

    public static void SetCustomProperty(string key, string value) => ForAll(service => service.SetCustomProperty(key, value));

    public static void Restart() => ForAll(static service => service.Restart());

    private static void ForAll(Action<IExceptionNotifier> call)
    {
        foreach (IExceptionNotifier service in s_services.Value)
            Apply(service, call).Forget();
    }

    /// <summary>Calls one service. An exception from it does not affect the others.</summary>
    private static async Task Apply(IExceptionNotifier service, Action<IExceptionNotifier> call)
    {
        await Frames.ToMainThread();
        try
        {
            call(service);
        }
        catch (Exception failure)
        {
            const string screen = nameof(CrashLoggerService);
            Analytics.LogEvent(new ErrorMessage(screen, screen, failure.Message, failure.StackTrace));
        }
    }

    /// <summary>Reports the errors in the log too, from the start on.</summary>
    public static void AddExceptionReporter(ErrorReporter reporter) => s_errorReporter.Value = reporter;
}
