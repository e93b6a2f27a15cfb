/*
 * Lets a tester tap a button to toggle an overlay dialog built from the authored settings.
 * OnCreated writes the settings on the label and binds the button to ShowBubble, which refreshes
 * the label, fills in the dialog's configuration and passes it to the manager. The one
 * configuration object is reused, so each tap overwrites its rewards, type and text, while its
 * Direction and AutoHide stay as authored.
 */
using Tilewind.Core.Components;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.DevTools.Diagnostics;

/// <summary>A button that shows a reward bubble with the settings written on it.</summary>
public sealed class SpeechBubbleTest : QzvComponent
{
    [Authored]
    internal string _rewardText = "";

    /// <summary>
    /// An upper limit: with fewer boosters than this, all of them are shown, and zero shows none.
    /// </summary>
    [Authored]
    internal int _maxRewardsToShow = 9;

    /// <summary>
    /// The same amount is given for each booster.
    /// </summary>
    [Authored]
    internal int _rewardValue = 10;

    [Authored]
    internal UiButton _button = null!;

    [Authored]
    internal UiText _text = null!;

    [Authored]
    internal OverlayDialogConfig _overlayDialogConfig = new();

    private IOverlayDialogManager? _overlayDialogManager;

    public void ShowBubble()
    {
        RefreshLabel();
        _overlayDialogConfig.RewardToDisplay =
            InventoryBoosters.AllBoosters.Take(_maxRewardsToShow).ToDictionary(static uid => uid, _ => _rewardValue);
        _overlayDialogConfig.DisplayType = DisplayType.RewardSpeechBubble;
        _overlayDialogConfig.TextToDisplay = _rewardText;
        // Looked up at the first tap and then kept. While none is found, the field stays null, the
        // tap shows nothing, and the next tap looks again.
        _overlayDialogManager ??= Sight.Find<IOverlayDialogManager>();
        _overlayDialogManager?.ToggleOverlayDialog(_overlayDialogConfig);
    }

    protected override void OnCreated()
    {
        RefreshLabel();
        _button.ReplaceOnClick(ShowBubble);
    }

    /// <summary>
    /// Reads the current values at each call, so ShowBubble calls it again to pick up settings
    /// changed since OnCreated.
    /// </summary>
    private void RefreshLabel() => _text.Text = $"""
        {SceneObject.Name}
        {_overlayDialogConfig.Direction} Dir
        {_maxRewardsToShow} Rewards
        Text {(_rewardText.Length == 0 ? 'N' : 'Y')}
        AutoHide {(_overlayDialogConfig.AutoHide ? 'Y' : 'N')}
        """;
}
