using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Races.Standings;

/// <summary>The prize beside a place, which says in a bubble what it holds.</summary>
public abstract class RacePrizeView : QzvComponent
{
    /// <summary>The bubble stays where it opens, so it must wait until the modal has stopped moving.</summary>
    private const double OpeningSeconds = 0.6;

    [Authored]
    internal UiButton _showRewardButton = null!;

    [Authored]
    internal OverlayDialogConfig _overlayDialogConfig = new();

    private Action<int, OverlayDialogConfig>? _showRewardButtonCallback;
    private int _index;

    /// <summary>Shows the bubble for a moment, once the modal has opened.</summary>
    public void ShowRewardOnceOpen() => Tweens.Delay(OpeningSeconds, () => OnShowRewardButton(autoHide: true), this);

    public void OnShowRewardButton(bool autoHide)
    {
        _overlayDialogConfig.AutoHide = autoHide;
        _showRewardButtonCallback?.Invoke(_index, _overlayDialogConfig);
    }

    public virtual void Hide() => this.StopTweens();

    protected void Bind(int placeIndex, Action<int, OverlayDialogConfig> showRewardCallback)
    {
        _index = placeIndex;
        _showRewardButtonCallback = showRewardCallback;
        _showRewardButton.ReplaceOnClick(() => OnShowRewardButton(autoHide: false));
    }
}
