/*
 * Logs a failed condition as a warning or an error and returns normally, so the caller must itself
 * handle the case where the condition is false.
 */
namespace Tilewind.Core;

/// <summary>Reports assumptions that do not hold, and goes on.</summary>
public static class AssumptionChecker
{
    private const string Failed = "Assertion failed with message: ";

    public static void CheckWithWarning(bool predicate, string message)
    {
        if (!predicate)
            EngineLog.Warning(Failed + message);
    }

    public static void CheckWithError(bool predicate, string message)
    {
        if (!predicate)
            EngineLog.Error(Failed + message);
    }
}
