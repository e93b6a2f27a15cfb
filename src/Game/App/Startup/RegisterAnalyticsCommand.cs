/*
 * Sets up crash reporting first and analytics after it, so that crash reporting is already
 * initialised while analytics starts. The command ends only when the asynchronous start of
 * analytics has finished.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.Services.Analytics;

namespace Tilewind.App.Startup;

/// <summary>Starts crash reporting and analytics.</summary>
public sealed class RegisterAnalyticsCommand : CommandBase
{
    protected override void CommandExecutionStart(IContext context)
    {
        StartAsync(context).Forget();
    }

    /// <summary>Adds the crash reporting services, which survive restarts of the game.</summary>
    private static void AddCrashServices()
    {
        // On a restart the services are still there, and adding them again would duplicate them.
        if (CrashLoggerService.IsInitialized)
            return;

        CrashLoggerService.AddService(new FirebaseCrashlyticsWrapper());
        CrashLoggerService.AddService(new BugsnagWrapper());
        CrashLoggerService.AddExceptionReporter(new ErrorReporter());
    }

    private async Task StartAsync(IContext context)
    {
        AddCrashServices();
        // Runs at every start, also when the services were kept, and receives the new context.
        CrashLoggerService.Initialize(context);
        AnalyticsFeature.AddAnalyticsServices();
        await Analytics.InitializeAsync();
        CurrentStatus = CommandStatus.Success;
    }
}
