/*
 * Fills a modal with a booster's name and picture and runs a callback when the player presses the
 * use button. Setup stores the callback, OnCreated connects the button, and OnDestroyed lets go of
 * sprite and callback.
 */
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Boosters;

/// <summary>Shows a booster with a button that uses it once.</summary>
public sealed class UseBoostViewPresenter : ModalsViewPresenter, IUserBoostViewPresenter
{
    [Authored]
    internal UiButton _useButton = null!;

    [Authored]
    internal LocalizedTextPro _localizedBoostText = null!;

    [Authored]
    internal UiImage _boostImage = null!;

    private Action? _useCallback;

    public void Setup(string localizedBoosterName, Sprite? boosterSprite, Action useCallback)
    {
        _useCallback = useCallback;
        if (localizedBoosterName.Length == 0)
            TriggerOnCloseClicked();

        _boostImage.Sprite = boosterSprite;
        _boostImage.KeepsRatio = true;
        if (_localizedBoostText.TextId.Length > 0)
            _localizedBoostText.FormatSetArgs(localizedBoosterName);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _useButton.Clicked.Add(Use);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _boostImage.Sprite = null;
        _useCallback = null;
    }

    private void Use()
    {
        Action? callback = _useCallback;
        // Cleared before the call, so a second press, or one made while the callback runs, does
        // nothing until Setup stores a new callback.
        _useCallback = null;
        callback?.Invoke();
    }
}
