namespace Tilewind.App.Crashes;

public static partial class CrashLoggerService
{
    private static readonly ProcessValue<ErrorReporter?> s_errorReporter = new(null);

    /// <summary>Reports the errors in the log too, from the start on.</summary>
    public static void AddExceptionReporter(ErrorReporter reporter) => s_errorReporter.Value = reporter;
}
