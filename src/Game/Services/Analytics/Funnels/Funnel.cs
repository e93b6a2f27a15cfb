namespace Tilewind.Services.Analytics.Funnels;

/// <summary>What may get stuck. The names are part of stored keys.</summary>
public enum Funnel
{
    LoadingScreens = 0,
    Match3Level = 1,
}
