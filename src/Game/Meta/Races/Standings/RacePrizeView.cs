using Engine.Motion;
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

    /// <summary>Shows the bubble for a moment, once the modal has opened, because it stays where it opens.</summary>
    public void ShowRewardOnceOpen() => Tweens.Delay(RaceCompetitionModalViewPresenter.OpeningSeconds, () => OnShowRewardButton(autoHide: true), this);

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
