namespace Tilewind.Services.Analytics.Funnels;

/// <summary>The sequences that are watched for getting stuck. The names are part of stored keys.</summary>
public enum Funnel
{
    LoadingScreens = 0,
    Match3Level = 1,
}
