using Tilewind.Formats.Tables.Values;

namespace Tilewind.Services.Ads;

/// <summary>Offers rewards for watching a video. No video can be played here, so no offer is ever made.</summary>
public sealed class VideoAdManager
{
    public static string GetDoubleEventCurrencyUid(GameEventGameplayType gameplayType) =>
        gameplayType == GameEventGameplayType.Competition ? "double_competition_event_currency" : "";

    public static string GetRaceEventCurrencyUid() => "double_race_event_currency";

    /// <param name="source">What asks, for reports.</param>
    /// <param name="placementUid">The place in the game.</param>
    /// <param name="logAnalyticsEvent">Whether a refusal is reported.</param>
    public bool IsAdAvailable(string? source, string? placementUid, bool logAnalyticsEvent) => false;

    public void TryToPlayVideoAd(
        string? source,
        string? placementUid,
        Action? successCallback,
        Action? failedCallback,
        Action? startingCallback = null) =>
        failedCallback?.Invoke();
}
