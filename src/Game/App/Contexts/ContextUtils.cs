namespace Tilewind.App.Contexts;

public static class ContextUtils
{
    public static void ForceValuesIfNeeded(IContextInitializable service) => service.ResetDefaults();
}
