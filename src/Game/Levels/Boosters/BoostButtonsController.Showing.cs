/*
 * Controls how the booster row looks while a booster is described, armed or locked. HideCanvas and
 * ResetCanvas are a pair: one gives two canvases low sort orders, the other restores the saved
 * ones, both through SetOrders. OnBoostEnable and OnBoostDisable keep track of the armed booster
 * in _currentBoost and pause the hints meanwhile.
 */
using Tilewind.App.Languages;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Levels.Boosters;

public sealed partial class BoostButtonsController
{
    private static readonly int[] s_hideSortOrders = [-2, -1];

    /// <summary>
    /// While this is empty, its length cannot match the two canvases, so ResetCanvas changes no
    /// order.
    /// </summary>
    private int[] _defaultSortOrders = [];

    /// <summary>Leaves one booster's button above the description of its booster.</summary>
    public void HideCanvas(string boosterUid)
    {
        // An id that has no button switches the highlight off on the whole row.
        foreach ((string uid, IBoostHolder button) in _buttonsDict)
            button.ToggleHighlight(uid == boosterUid);

        SetOrders(s_hideSortOrders);
    }

    public void ResetCanvas()
    {
        foreach (IBoostHolder button in _buttonsDict.Values)
            button.ToggleHighlight(false);

        SetOrders(_defaultSortOrders);
    }

    /// <summary>Takes on the colours of a level.</summary>
    public void UpdateBoosterSprites(Sprite? background, Sprite? highlight, Tint separator, Tint separatorShadow)
    {
        foreach (IBoostHolder button in _boostHolders)
        {
            button.BoostBgImage?.Sprite = background;
            button.BoostBgHighlightImage?.Sprite = highlight;
        }

        _seperatorLine.OrNull()?.Color = separator;
        _seperatorLineShadow.OrNull()?.Color = separatorShadow;
    }

    /// <summary>Says at which level a booster opens.</summary>
    public void ShowLockedBoosterSpeechBubble(Transform anchor, string levelName)
    {
        // One config object is reused, so each call overwrites the previous anchor and level name.
        _overlayDialogConfig.TargetTransform = anchor;
        _overlayDialogConfig.DisplayType = DisplayType.FloatingText;
        _overlayDialogConfig.TextToDisplay = LocalizationManagerHelper.LevelUnlockKey;
        _overlayDialogConfig.TextArgs = [levelName];
        _overlayDialogConfig.ShowBackground = false;
        _overlayDialogConfig.IsMatch3Specific = true;
        _context.Resolve<IOverlayDialogManager>().ShowOverlayDialog(_overlayDialogConfig);
    }

    private void SetOrders(int[] orders)
    {
        // Both lengths must be 2, or no canvas is touched at all.
        if (_hideToHide.Length != s_hideSortOrders.Length || orders.Length != _hideToHide.Length)
            return;

        for (int i = 0; i < orders.Length; i++)
            _hideToHide[i].OrNull()?.Order = orders[i];
    }

    private void OnBoostEnable(IBoostHolder button)
    {
        // Finish comes before the assignment below, because a release raised by it would set
        // _currentBoost to null.
        if (_currentBoost is { } other && other != button)
            other.Finish();

        _currentBoost = button;
        OnBoostEnabled(new BoostWrapper(button, HandlerOf(button)));
        _hintSystem.SetHintsActiveAndEnabled(false);
    }

    private void OnBoostDisable(IBoostHolder button)
    {
        _currentBoost = null;
        OnBoostDisabled(new BoostWrapper(button, HandlerOf(button)));
        _hintSystem.SetHintsActiveAndEnabled(true);
    }
}
