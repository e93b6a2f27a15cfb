using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.Races.Standings;

/// <summary>The prize beside a place of the rush race. Only the first place has one.</summary>
public sealed class DiscoRushPrizeWidget : RacePrizeView
{
    public void Refresh(int placeIndex, Action<int, OverlayDialogConfig> showRewardCallback)
    {
        _showRewardButton.SceneObject.SetActive(placeIndex == 0);
        Bind(placeIndex, showRewardCallback);
    }
}
