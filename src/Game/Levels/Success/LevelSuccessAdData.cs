using System.Globalization;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;

namespace Tilewind.Levels.Success;

/// <summary>The event score that a video after the level can double.</summary>
public sealed class LevelSuccessAdData
{
    public string AdPlacementUid { get; set; } = "";

    /// <summary>The score that the level earned, which the video awards again.</summary>
    public int Score { get; set; }

    public GameEventBase? GameEventBase { get; set; }

    public RaceEvent? RaceEvent { get; set; }

    public IGameEventMatch3Manager? GameEventMatch3Manager { get; set; }

    public IRaceEventMatch3Manager? RaceEventMatch3Manager { get; set; }

    /// <summary>Pays when the video has been watched.</summary>
    public Action<ILevel?>? AdWatchedCallback { get; set; }

    /// <summary>Names where the video was offered, for analytics.</summary>
    public string AdEngagementSource => (RaceEvent?.Uid ?? GameEventBase?.Uid) is { } uid
        ? string.Format(CultureInfo.InvariantCulture, Engagement.Ad.LevelSuccess, uid)
        : "";

    /// <summary>Whether the event still takes points.</summary>
    public bool IsRunning => RaceEvent?.GetTimeLeft() > TimeSpan.Zero || GameEventBase?.GetTimeLeft() > TimeSpan.Zero;

    public bool ShouldShowAdButton(VideoAdManager videoAdManager) =>
        Score > 0
        && IsRunning
        && videoAdManager.IsAdAvailable(AdPlacementUid, AdPlacementUid, true);

    /// <summary>The picture of the event's points.</summary>
    public async Task<Sprite?> GetCurrencySpriteAsync(IGameEventResourceManager resourceManager)
    {
        if (RaceEvent is not null)
            return await resourceManager.GetSpriteAsync(RaceEvent.Uid, "score_icon_outline");

        if (GameEventBase is null)
            return null;

        return await resourceManager.GetSpriteAsync(
            GameEventBase.Uid, GameEventBase.GetScoreIconSpriteNameForCurrentMilestone());
    }

    public void Clear()
    {
        AdPlacementUid = "";
        Score = 0;
        GameEventBase = null;
        RaceEvent = null;
        GameEventMatch3Manager = null;
        RaceEventMatch3Manager = null;
        AdWatchedCallback = null;
    }
}
