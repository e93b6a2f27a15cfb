using FBConfig;
using Google.FlatBuffers;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Boards;

/// <summary>A running event without rules or art, for boards and tests that have no game around them.</summary>
public sealed class SampleEvent(string uid, GameEventGameplayType gameplayType = GameEventGameplayType.Competition)
    : GameEventBase(
        Pack(new GameEventConfigT { Uid = uid }),
        StandIn.For<IContext>(StandIn.For<IEventDispatcher>(new GameEventScoreUpdatedEvent())),
        StandIn.For<IGlobalGameEventDataProvider>(
            new GameEventStateProxy(new() { [uid] = new PBGameEventState { Status = (int)GameEventStatus.Active } }, new())),
        StandIn.For<IGlobalGameEventChangesNotifier>())
{
    public string ScoreIcon { get; init; } = GameEventResKeys.ScoreIconOutline;

    public override GameEventGameplayType GameplayType => gameplayType;

    public override string ShortNameText => Uid.ToUpperInvariant();

    public override float ProgressRatio => 0;

    public override float ProgressRatioLastDelta => 0;

    public override bool WaitingToShowResult => false;

    public override bool IsReadyToCollect => false;

    /// <summary>Turns the object form of a row into the row.</summary>
    public static GameEventConfig Pack(GameEventConfigT row)
    {
        // The size of 1 is just a start, since the builder grows its buffer as needed. Finish has
        // to come before the buffer is read, because it writes the root offset that
        // GetRootAsGameEventConfig follows.
        var builder = new FlatBufferBuilder(1);
        builder.Finish(GameEventConfig.Pack(builder, row).Value);
        return GameEventConfig.GetRootAsGameEventConfig(builder.DataBuffer);
    }

    // Ignores append and adds in either case: a score of 5 and a delta of 3 give 8.
    public override void AddScore(int delta, bool append) => SetScore(CurrentScore + delta);

    // Always a full day, so the time left doesn't shrink while a test runs.
    public override TimeSpan GetTimeLeft(string? text = null) => TimeSpan.FromDays(1);

    public override string GetScoreIconSpriteNameForCurrentMilestone() => ScoreIcon;

    public override int GenerateScore(Stage stage) => 1;

    public override bool CanShowInScreen(ScreenType screenType) => true;

    public override bool IsReadyToRelease() => false;

    public override bool IsWon() => false;

    // Null stands for no reward, in line with IsWon and IsReadyToCollect, which stay false.
    public override Dictionary<string, int>? ClaimReward() => null;

    public override string? GetCurrentRewardFollowingNarrativeId() => null;

    public override GameEventRewardLocParams GetCurrentRewardLocalizationParams() => default;

    public override (string? Title, string? Subtitle) GetDialogueHeader() => default;

    public override string GetStartNotificationTitle() => ShortNameText;

    public override string GetStartNotificationMessage() => ShortNameText;

    protected override GameEventStatus GetExpirationStatus() => GameEventStatus.Failed;

    protected override void HandleLaunch()
    {
        // It is running from its creation on.
    }

    protected override void HandleExpiration()
    {
        // Nothing processes it, so it never expires.
    }
}
