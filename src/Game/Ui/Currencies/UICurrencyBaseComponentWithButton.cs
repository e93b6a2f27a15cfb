using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Currencies;

/// <summary>A currency that can be tapped.</summary>
public class UICurrencyBaseComponentWithButton : UICurrencyBaseComponent
{
    [Authored]
    internal UiButton _button = null!;

    /// <summary>Replaces every click listener of the button.</summary>
    public void SetButtonAction(Action action) => _button.ReplaceOnClick(action);

    public void EnableButton(bool enable) => _button.SceneObject.SetActive(enable);

    public void SetButtonInteractable(bool interactable) => _button.Interactable = interactable;
}
