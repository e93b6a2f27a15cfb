namespace Tilewind.Services.Analytics.Clients;

/// <summary>The clients behind all analytics services. They write to journals in memory: nothing leaves the machine.</summary>
public sealed class LocalAnalytics
{
    private static readonly ProcessValue<LocalAnalytics> s_current = ProcessValue<LocalAnalytics>.MadeBy(static () => new());

    public static LocalAnalytics Current => s_current.Value;

    public LocalProductAnalyticsClient Product { get; } = new();

    public LocalMarketingClient Marketing { get; } = new();

    public LocalAttributionClient Attribution { get; } = new();

    public LocalPerformanceClient Performance { get; } = new();
}
