using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Questions;

/// <summary>The form of a T-shirt giveaway. The address is stored and paid for once the player has confirmed.</summary>
public sealed class TshirtEmailSubmitPromotionView : EmailInputPromotionView
{
    [Authored]
    internal SceneObject _confirmationModal = null!;

    [Authored]
    internal UiButton[] _confirmationModalButtons = [];

    protected override void OnSubmit(string text)
    {
        _confirmationModal.SetActive(true);
        _confirmationModalButtons.ReplaceOnClick(() => base.OnSubmit(text));
    }
}
