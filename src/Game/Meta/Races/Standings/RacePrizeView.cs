/*
 * Links a reward button to a callback that a subclass passes to Bind. Until Bind has run,
 * OnShowRewardButton only updates the config, since there is no callback to call.
 */
using Tilewind.Core.Components;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Races.Standings;

/// <summary>The prize beside a place, which says in a bubble what it holds.</summary>
public abstract class RacePrizeView : QzvComponent
{
    [Authored]
    internal UiButton _showRewardButton = null!;

    [Authored]
    internal OverlayDialogConfig _overlayDialogConfig = new();

    private Action<int, OverlayDialogConfig>? _showRewardButtonCallback;
    private int _index;

    public void OnShowRewardButton(bool autoHide)
    {
        // Each call writes to the same config object, so the flag must be set before the callback
        // receives it.
        _overlayDialogConfig.AutoHide = autoHide;
        _showRewardButtonCallback?.Invoke(_index, _overlayDialogConfig);
    }

    protected void Bind(int placeIndex, Action<int, OverlayDialogConfig> showRewardCallback)
    {
        _index = placeIndex;
        _showRewardButtonCallback = showRewardCallback;
        _showRewardButton.ReplaceOnClick(() => OnShowRewardButton(autoHide: false));
    }
}
