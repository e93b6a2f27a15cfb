namespace Tilewind.App.Logging;

/// <summary>Selects the log categories that a build writes.</summary>
[DataAsset(nameof(DebugLogConfig))]
public sealed class DebugLogConfig
{
    public long _logMask = long.MaxValue;

    public static DebugLogConfig Build() => new();
}
