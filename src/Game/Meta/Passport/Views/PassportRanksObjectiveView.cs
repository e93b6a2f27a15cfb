/*
 * Shows one rank's title, description and image, with marks that follow the state of its
 * objective. Setup binds the stamp to an objective, RefreshState draws a state, and SetAsNext may
 * then add the in-progress mark. The state is kept in CachedState, which the tap handler and the
 * achievements page both read.
 */
using FBConfig;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Passport.Views;

/// <summary>The stamp of one rank. A tap claims a rank that is done, and shows the reward of one that is not.</summary>
public sealed class PassportRanksObjectiveView : QzvComponent
{
    private const float UnreachedAlpha = 0.45f;

    [Authored]
    internal SceneObject _inProgressHolder = null!;

    [Authored]
    internal SceneObject _readyToClaimHolder = null!;

    [Authored]
    internal SceneObject _checkMark = null!;

    [Authored]
    internal LocalizedTextPro _title = null!;

    [Authored]
    internal LocalizedTextPro _description = null!;

    [Authored]
    internal UiButton _rankButton = null!;

    [Authored]
    internal AsyncLoadableImage _image = null!;

    /// <summary>The uid of the rank's objective.</summary>
    public string QuestUid { get; private set; } = "";

    public ObjectiveState CachedState { get; private set; }

    public void Setup(QuestObjectiveConfig objective, Action claimCallback, Action<Transform> rankButtonCallback)
    {
        QuestUid = objective.Uid!;
        _image.Show(objective.Thumbnail ?? "");
        _title.SetTextId(objective.Title ?? "");
        _description.SetTextId(objective.Desc ?? "", [objective.ProgressiveObjective]);
        // The state is read at the tap and not at Setup, so the button need not be bound again
        // after a claim.
        _rankButton.ReplaceOnClick(() =>
        {
            if (CachedState == ObjectiveState.Done)
                claimCallback();
            else if (CachedState != ObjectiveState.Claimed)
                rankButtonCallback(_image.Transform);
        });
    }

    public void RefreshState(ObjectiveState state)
    {
        CachedState = state;
        bool isReached = state is ObjectiveState.Done or ObjectiveState.Claimed;
        _rankButton.Interactable = state != ObjectiveState.Claimed;
        // Each refresh removes the in-progress mark, so SetAsNext has to be called after it.
        _inProgressHolder.SetActive(false);
        _readyToClaimHolder.SetActive(state == ObjectiveState.Done);
        _checkMark.SetActive(state == ObjectiveState.Claimed);
        // The description gives way while the ready-to-claim mark is shown.
        _description.SceneObject.SetActive(state != ObjectiveState.Done);
        _image.Image!.Style = isReached ? DrawStyle.Normal : DrawStyle.Grey;
        _image.Image.Alpha = isReached ? 1 : UnreachedAlpha;
    }

    /// <summary>
    /// GetNextRank returns the last rank even when it is claimed, and the check keeps the mark off
    /// that stamp.
    /// </summary>
    public void SetAsNext() => _inProgressHolder.SetActive(CachedState != ObjectiveState.Claimed);
}
