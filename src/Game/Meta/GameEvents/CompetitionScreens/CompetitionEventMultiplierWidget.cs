/*
 * Shows the five win streak multipliers of a competition as labels on a track, with a marker under
 * the current one. Build lays out the parts and leaves the widget inactive; Refresh then picks the
 * event, fills the labels and either shows or hides the whole object. The event manager's expiry
 * signal hides it again. The uid of the event shown last is static, so the widgets share it, and
 * the expiry handler compares against it.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui;
using Tilewind.Ui.Look;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents.CompetitionScreens;

/// <summary>Shows the multipliers of a competition's win streak in a row, and marks the one in force.</summary>
/// <remarks>It hides unless a competition with exactly <see cref="SegmentCount"/> multipliers can be shown.</remarks>
public sealed class CompetitionEventMultiplierWidget : ContextedUiBehaviour
{
    /// <summary>
    /// Build makes this many labels and Refresh accepts no other number of multipliers, so each
    /// multiplier has its label.
    /// </summary>
    public const int SegmentCount = 5;

    private const float SlideDelaySeconds = 0.4f;
    private const float SlideSeconds = 0.5f;

    /// <summary>The event that any of these widgets showed last.</summary>
    private static readonly ProcessValue<string?> s_latestUsedGameEventUid = new(null);

    [Authored]
    internal UiText[] _segmentValues = [];

    /// <summary>The marker behind the label of the current multiplier.</summary>
    [Authored]
    internal Transform _marker = null!;

    /// <summary>Null shows no icon.</summary>
    [Authored]
    internal UiImage? _leagueIcon;

    /// <summary>Whether the marker slides to a multiplier that has just changed.</summary>
    [Authored]
    internal bool _playAnimation;

    /// <summary>Event uids without digits and version.</summary>
    [Authored]
    internal string[] _hideForSpecificGameEvents = [];

    private IGameEventManager? _gameEventManager;
    private IScreensBuilder _screensBuilder = null!;
    private IGameEventResourceManager _resourceManager = null!;
    /// <summary>
    /// CanShow and the expiry handler read this later, so Refresh stores it before it asks the
    /// manager for an event.
    /// </summary>
    private bool _displayOnGameEventEnded;

    public static CompetitionEventMultiplierWidget Build(
        UiBuilder ui, SceneObject parent, float width, Vector2 at, bool playsAnimation)
    {
        const float height = 76;
        const float iconRoom = 92;
        SceneObject root = ui.Object(parent, "Multipliers", new(width, height), at);
        root.SetActive(false);
        ui.Piece(root, "Track", "bar", new(width, height), scale: height / 64).CatchesPointer = false;
        // Splits what the icon and a margin of 12 leave. A width of 604 gives (604 - 92 - 12) / 5
        // = 100, with label centres from -160 to 240, so the last segment ends 12 short of the
        // right edge at 302.
        float step = (width - iconRoom - 12) / SegmentCount;
        // Added before the labels so that it lies behind them.
        UiImage marker = ui.Piece(root, "Marker", "bar-fill", new(step, height - 20), scale: height / 64);
        marker.CatchesPointer = false;
        return root.Add<CompetitionEventMultiplierWidget>(widget =>
        {
            (widget._marker, widget._playAnimation) = (marker.Transform, playsAnimation);
            widget._leagueIcon = ui.EventIcon(root, "League", 100, new(44 - (width / 2), 0));
            widget._segmentValues = [.. Enumerable.Range(0, SegmentCount).Select(AddLabel)];
        });

        UiText AddLabel(int index) => ui.Value(
            root, "Segment", "", TextStyle.Counter, new(step, height), new(iconRoom + (step * (index + 0.5f)) - (width / 2), 1));
    }

    public void Refresh(bool displayOnGameEventEnded)
    {
        LazyInit();
        _displayOnGameEventEnded = displayOnGameEventEnded;
        // Asks for one event only: if that one is on the hide list or has another number of
        // multipliers, the widget hides and does not try the next. A missing manager ends here
        // too.
        if (_gameEventManager?.GetHighestPriorityEvent(CanShow) is not CompetitionGameEvent gameEvent
            || !IsEnabledForGameEvent(gameEvent.Uid)
            || gameEvent.GetScoreMultipliersForEvent() is not ({ } accessor, SegmentCount))
        {
            OnHide();
            return;
        }

        s_latestUsedGameEventUid.Value = gameEvent.Uid;
        SceneObject.SetActive(true);
        // A multiplier without a value counts as 1.
        RefreshMultiplierStatus(gameEvent, [.. Enumerable.Range(0, SegmentCount).Select(index => accessor(index)?.Value ?? 1)]);
    }

    public void OnHide() => SceneObject.SetActive(false);

    protected override void InitWithContextInternal(IContext context)
    {
        _gameEventManager = context.Resolve<IGameEventManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        // Removing the handler first keeps a single subscription if this runs more than once.
        _gameEventManager.OnGameEventExpired -= GameEventExpiredHandler;
        _gameEventManager.OnGameEventExpired += GameEventExpiredHandler;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The manager is null if the widget is destroyed before it got a context.
        _gameEventManager?.OnGameEventExpired -= GameEventExpiredHandler;
    }

    /// <summary>
    /// An ended event passes only if the last Refresh allowed it; the other conditions hold for
    /// active and ended events alike.
    /// </summary>
    private bool CanShow(GameEventBase gameEvent) =>
        gameEvent.GameplayType == GameEventGameplayType.Competition
        && gameEvent.IsMultiplierScoreStreakActive()
        && gameEvent.CanShowInScreen(_screensBuilder.CurrentScreenType)
        && (gameEvent.Status == GameEventStatus.Active
            || (_displayOnGameEventEnded && gameEvent.Status == GameEventStatus.Ended));

    private bool IsEnabledForGameEvent(string uid)
    {
        if (uid.Length > 0)
            return !_hideForSpecificGameEvents.Contains(uid.RemoveDigits().RemoveVersion());

        EngineLog.Error("Attempt to check GameEventIcon for IsEnabledForGameEvent with empty gameEventUid");
        return false;
    }

    private void RefreshMultiplierStatus(CompetitionGameEvent gameEvent, int[] segments)
    {
        for (int i = 0; i < segments.Length; i++)
            _segmentValues[i].Text = $"{segments[i]}x";

        if (_leagueIcon is not null)
        {
            string icon = gameEvent.CachedLeague.ToMultiplierSpriteName();
            _resourceManager.ShowSprite(gameEvent.Uid, icon, $"multiplier icon '{icon}'", _leagueIcon);
        }

        // Tests for a shared bit, so a match with any flag in Levels is enough.
        bool isInLevel = (_screensBuilder.CurrentScreenType & ScreenType.Levels) != 0;
        int current = gameEvent.GetScoreMultiplier(includeCurrentAttempt: isInLevel);
        // With animation the marker starts at the previous multiplier and slides if the current
        // one differs. Without it both values are equal, and the marker is simply placed.
        int shown = _playAnimation ? gameEvent.GetPreviousScoreMultiplier() : current;
        // A slide left over from an earlier refresh would otherwise go on moving the marker away
        // from its new place.
        _marker.StopTweens();
        _marker.LocalPosition = PlaceOf(shown);
        if (shown != current)
            _marker.LocalMoveTo(PlaceOf(current), SlideSeconds).WithEase(Ease.OutBack).After(SlideDelaySeconds);

        // Takes the first segment with this value. With 1, 2, 3, 5, 10 a multiplier of 5 gives
        // index 3, while 4 is not found, and the -1 becomes 0, the first segment. Y is set to 0
        // because the labels sit 1 above the centre line of the track.
        Vector3 PlaceOf(int multiplier) =>
            _segmentValues[Math.Max(0, Array.IndexOf(segments, multiplier))].Transform.LocalPosition with { Y = 0 };
    }

    private void GameEventExpiredHandler(GameEventBase gameEvent)
    {
        // Expiry of another event changes nothing, and a widget told to display ended events stays
        // as it is.
        if (gameEvent.Uid != s_latestUsedGameEventUid.Value || _displayOnGameEventEnded)
            return;

        OnHide();
        s_latestUsedGameEventUid.Value = null;
    }
}
