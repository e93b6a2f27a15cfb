namespace Tilewind.Core;

/// <summary>Reports assumptions that do not hold, and goes on.</summary>
public static class AssumptionChecker
{
    private const string _assertionFailedWithMessage = "Assertion failed with message: ";

    public static void CheckWithWarning(bool predicate, string message)
    {
        if (!predicate)
            EngineLog.Warning(_assertionFailedWithMessage + message);
    }

    public static void CheckWithError(bool predicate, string message)
    {
        if (!predicate)
            EngineLog.Error(_assertionFailedWithMessage + message);
    }
}
