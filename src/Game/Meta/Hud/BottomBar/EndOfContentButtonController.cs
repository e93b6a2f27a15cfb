/*
 * Sets the look and text of the end-of-content button from the event it is given, which may be
 * null. MapScreenCombinedFlowButtonsController calls SetState during its setup and supplies the
 * action for a tap.
 */
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Meta.Hud.BottomBar;

/// <summary>The button that takes the level button's place once the end-of-content event has begun.</summary>
public sealed class EndOfContentButtonController : QzvComponent
{
    [Authored]
    internal UiButton _button = null!;

    /// <summary>Swaps in the material for the state without a running event.</summary>
    [Authored]
    internal MaterialSwapper _materialSwapper = new();

    [Authored]
    internal LocalizedTextPro _nameText = null!;

    [Authored]
    internal string _enterVIPLoungeText = "ENTER_VIP_LOUNGE";

    [Authored]
    internal string _collectText = "GENERIC_COLLECT";

    [Authored]
    internal string _resultsText = "GE_RESULTS";

    public void SetState(EndOfContentGameEvent? gameEvent)
    {
        // Comes before SetValue, so that the swapper has the original materials to return to.
        _materialSwapper.StoreOriginalValues();
        // Grey is used for a missing event and for one that is neither active nor ended.
        _materialSwapper.SetValue(isNew: gameEvent is null || !EndOfContentEvents.IsActiveOrEnded(gameEvent));
        // An ended event offers to collect if there is a reward; a null or empty one gives the
        // results text.
        if (gameEvent?.Status == GameEventStatus.Ended)
            _nameText.SetTextId(gameEvent.Leaderboard.GetOwnEndReward() is { Count: > 0 } ? _collectText : _resultsText);
        else
            _nameText.SetTextId(_enterVIPLoungeText);
    }

    public void ReplaceOnClick(Action action) => _button.ReplaceOnClick(action);
}
