namespace Tilewind.Services.Analytics;

public static partial class Analytics
{
    /// <summary>Tells which screen shows now and how many seconds it took.</summary>
    public static void SetScreen(string screenName, float loadingTime)
    {
        foreach (IAnalyticsService service in Services)
            service.SetScreen(screenName, loadingTime);
    }
}
