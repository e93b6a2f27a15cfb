/*
 * Adds a nudge button to a member's row and keeps its state in step with the nudge manager.
 * SetupNudge has to follow SetupForPlayerItem, because the refresh reads CachedItem. The button is
 * refreshed at setup, after a tap, and when the daily quota is reached.
 */
using Tilewind.Meta.Collection;
using Tilewind.Meta.TeamEvents.Battle;
using Tilewind.Ui.Look;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.TeamEvents.Lists;

/// <summary>A member's row in a battle. A teammate without a prize has a button for a nudge in its place.</summary>
public sealed class TeamVsTeamEventPlayerLeaderboardStandardItemView : TeamCoopEventLeaderboardStandardItemView
{
    [Authored]
    private UiButton _nudgeButton = null!;

    [Authored]
    private UiImage _nudgeImage = null!;

    private TeamVsTeamNudgeManager? _nudgeManager;

    protected override bool ShowsSingleItems => true;

    public void SetupNudge(TeamVsTeamNudgeManager nudgeManager, IOverlayDialogManager dialogs)
    {
        // A row can be set up again without a release, so the earlier subscription is removed
        // first. Otherwise one event would refresh the row several times.
        _nudgeManager?.DailyQuotaReached -= RefreshNudge;
        _nudgeManager = nudgeManager;
        _nudgeManager.DailyQuotaReached += RefreshNudge;
        _nudgeButton.ReplaceOnClick(() => Nudge(nudgeManager, dialogs));
        RefreshNudge();
    }

    public override void OnRelease()
    {
        base.OnRelease();
        // The manager's event would otherwise keep hold of a row that is in the pool.
        _nudgeManager?.DailyQuotaReached -= RefreshNudge;
    }

    internal override void Build(UiBuilder ui, SceneObject card)
    {
        base.Build(ui, card);
        _nudgeButton = ui.Object(card, "Nudge", new(96), PrizePlace).Tappable();
        _nudgeImage = ui.Icon(_nudgeButton.SceneObject, "Horn", "horn", 76);
    }

    private void Nudge(TeamVsTeamNudgeManager nudgeManager, IOverlayDialogManager dialogs)
    {
        if (CachedItem is not { } item)
            return;

        // A grey button still takes taps, and answers with a floating text for as long as
        // ShouldShowNudge holds.
        if (nudgeManager.CanBeNudged(item))
            nudgeManager.Nudge(item);
        else if (nudgeManager.ShouldShowNudge(item))
            dialogs.ShowFloatingText(_nudgeButton.Transform, TeamVsTeamNudgeManager.NudgeSpeechBubbleText);

        RefreshNudge();
    }

    private void RefreshNudge()
    {
        // The event can reach a row that is destroyed or has no item, and then there is nobody to
        // ask about.
        if (!this.IsAlive() || CachedItem is not { } item)
            return;

        bool canBeNudged = _nudgeManager!.CanBeNudged(item);
        _nudgeButton.SceneObject.SetActive(_nudgeManager.ShouldShowNudge(item));
        (_nudgeImage.Style, _nudgeImage.Alpha) = canBeNudged ? (DrawStyle.Normal, 1) : (DrawStyle.Grey, 0.5f);
    }
}
