/*
 * Shows one milestone's chest and answers taps on it. Refresh supplies the event, the index and
 * the tap handler, and has to run before a tap or GetRewards; SetStateInstantly or AnimateToState
 * then sets the look and _currentState, which decides what a tap does. MakeInactive draws over
 * that look, so it comes after the state. The chest does not collect anything itself: it raises
 * OnChestOpen, and its other answers are bubbles.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Races.Looks;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.TeamEvents.Coop;

/// <summary>The chest of one milestone. A tap opens it if it is ready, and otherwise explains it in a bubble.</summary>
public sealed class MilestoneChestView : QzvComponent
{
    private const string ReachedWithoutYouTextLoc = "TEAM_COOP_CHEST_CONTRIBUTE_LOC";
    private const string ToBeReachedTextLoc = "TEAM_COOP_CHEST_TO_BE_REACHED_LOC";
    private const string CollectedTextLoc = "TEAM_COOP_CHEST_COLLECTED_LOC";
    private const string SkeletonClosedAnim = "closed";
    private const string SkeletonOpenedAnim = "opened";
    private const string SkeletonReadyAnim = "ready";
    private const string BumpTrigger = "Bump";

    /// <summary>
    /// One config serves all bubbles of this chest; ToggleBubble overwrites its changing fields
    /// before each use.
    /// </summary>
    private readonly OverlayDialogConfig _overlayDialogConfig =
        new() { DisplayType = DisplayType.RewardSpeechBubble, Direction = BubbleDirection.Bottom };

    [Authored]
    private SkeletonView _chestSkeletonGraphic = null!;

    [Authored]
    private Animator _chestAnimator = null!;

    [Authored]
    private SceneObject _glow = null!;

    [Authored]
    private SceneObject _checkmark = null!;

    [Authored]
    private UiText _milestoneScoreText = null!;

    [Authored]
    private UiButton _button = null!;

    private IOverlayDialogManager _overlayDialogManager = null!;
    private TeamEvent _teamEvent = null!;
    private int _index;
    /// <summary>
    /// Both the tap handler and the inactive look read this, so it has to match what is drawn.
    /// </summary>
    private MilestoneState _currentState;

    /// <summary>Raised with the milestone's index by a tap on a chest that is ready.</summary>
    public event Action<int>? OnChestOpen;

    public void Refresh(IOverlayDialogManager overlayDialogManager, TeamEvent teamEvent, int index)
    {
        (_overlayDialogManager, _teamEvent, _index) = (overlayDialogManager, teamEvent, index);
        _milestoneScoreText.Text = $"{teamEvent.GetMilestoneScore(index)}";
        // Replacing the handler, not adding one, keeps a single reaction per tap when the chest is
        // refreshed again.
        _button.ReplaceOnClick(() => OnButtonTapped(enableAutoHide: false));
    }

    public void SetStateInstantly(MilestoneState state)
    {
        _currentState = state;
        // Both reached states glow and play the ready clip, though only ReachedAndReadyToCollect
        // can be opened.
        bool isReached = state is MilestoneState.ReachedWithoutYou or MilestoneState.ReachedAndReadyToCollect;
        bool isCollected = state == MilestoneState.Collected;
        _chestSkeletonGraphic.Play(
            isCollected ? SkeletonOpenedAnim : isReached ? SkeletonReadyAnim : SkeletonClosedAnim, loops: true);
        _glow.SetActive(isReached);
        _checkmark.SetActive(isCollected);
    }

    public void AnimateToState(MilestoneState state)
    {
        // Without this check, a repeated call with the same state would restart the clip and bump
        // the chest again.
        if (state == _currentState)
            return;

        // The look changes at once; the movement is only the bump on top of it.
        SetStateInstantly(state);
        _chestAnimator.SetTrigger(BumpTrigger);
        if (state == MilestoneState.ReachedAndReadyToCollect)
            AudioProxy.PlaySound("TeamCoopChestReady");
    }

    /// <summary>An inactive chest is grey, has no score and takes no taps.</summary>
    public void MakeInactive(bool isInactive)
    {
        MakeButtonsInteractable(!isInactive);
        _chestSkeletonGraphic.Style = isInactive ? DrawStyle.Grey : DrawStyle.Normal;
        // Turning a chest active again brings back the score, the colour and the taps, but not the
        // glow or the ready clip. Those come from SetStateInstantly.
        if (!isInactive)
        {
            _milestoneScoreText.SceneObject.SetActive(true);
            return;
        }

        HideText();
        _glow.SetActive(false);
        // A reached but uncollected chest is drawn closed here, without the ready clip.
        _chestSkeletonGraphic.Play(
            _currentState == MilestoneState.Collected ? SkeletonOpenedAnim : SkeletonClosedAnim, loops: true);
    }

    public void HideText() => _milestoneScoreText.SceneObject.SetActive(false);

    public void MakeButtonsInteractable(bool isInteractable) => _button.Interactable = isInteractable;

    /// <summary>
    /// The index given to Refresh travels with the event, so one listener can serve several chests.
    /// </summary>
    public void OpenChest() => OnChestOpen?.Invoke(_index);

    public Dictionary<string, int>? GetRewards() => _teamEvent.GetMilestoneRewardForIndex(_index);

    /// <summary>
    /// The state chooses between opening and a bubble. A ToBeReached chest whose score the team
    /// already has matches no case, so the tap does nothing.
    /// </summary>
    public void OnButtonTapped(bool enableAutoHide)
    {
        int target = _teamEvent.GetMilestoneScore(_index);
        switch (_currentState)
        {
            case MilestoneState.ReachedAndReadyToCollect:
                OpenChest();
                break;

            case MilestoneState.ReachedWithoutYou:
                // The empty reward is deliberate in its effect: null would make ToggleBubble
                // return without showing the text.
                ToggleBubble(ReachedWithoutYouTextLoc, [], enableAutoHide);
                break;

            case MilestoneState.Collected:
                ToggleBubble(CollectedTextLoc, GetRewards(), enableAutoHide, target);
                break;

            // Until the screen has caught up, it may show a chest as ahead that the team has passed.
            case MilestoneState.ToBeReached when _teamEvent.CurrentTeamTotalScore < target:
                // The text takes the points still missing, whereas the collected text above takes
                // the milestone's full score.
                int scoreLeft = _teamEvent.GetScoreLeftToMilestone(_index);
                ToggleBubble(ToBeReachedTextLoc, GetRewards(), enableAutoHide, scoreLeft);
                break;
        }
    }

    /// <summary>
    /// The number counts from 1 and goes into the object's name and the figure's look; the index
    /// for the event comes later, through Refresh.
    /// </summary>
    internal static MilestoneChestView Build(UiBuilder ui, SceneObject parent, int number, Vector2 at)
    {
        SceneObject root = ui.Object(parent, $"Chest{number}", new(120), at);
        return root.Add<MilestoneChestView>(chest =>
        {
            chest._button = root.Tappable();
            chest._glow = ui.Rays(root, 210).SceneObject;
            SceneObject figure = ui.Object(root, "Figure", new(116));
            chest._chestSkeletonGraphic = figure.AddFigure("TeamChest", "", $"chest{number}");
            // The trigger name has to be the one that AnimateToState sets.
            chest._chestAnimator = figure.AddBump(BumpTrigger);
            chest._checkmark = ui.Icon(root, "Collected", "check", 54, new(48, -14)).SceneObject;
            chest._milestoneScoreText =
                ui.Value(root, "Score", "", TextStyle.Counter with { Size = 36 }, new(130, 48), new(0, -54));
        });
    }

    private void ToggleBubble(string textId, Dictionary<string, int>? reward, bool hidesItself, params object[] textArgs)
    {
        // No reward entry means no bubble at all, while an empty one still shows the text.
        if (reward is null)
            return;

        (_overlayDialogConfig.TargetTransform, _overlayDialogConfig.AutoHide) = (Transform, hidesItself);
        (_overlayDialogConfig.TextToDisplay, _overlayDialogConfig.TextArgs) = (textId, textArgs);
        _overlayDialogConfig.RewardToDisplay = reward;
        _overlayDialogManager.ToggleOverlayDialog(_overlayDialogConfig);
    }
}
