using Tilewind.Ui.Look;

namespace Tilewind.Ui.Modals.Messages;

public sealed class GenericModalViewPresenter : MessageViewPresenter, IGenericModalViewPresenter
{
    public override void SetupView(string? title, string? message, GenericStatusButtonTypes buttonTypes)
    {
        base.SetupView(title, message, buttonTypes);
        CloseButton?.SceneObject.SetActive(!buttonTypes.HasFlag(GenericStatusButtonTypes.ButtonTypeOkOnly));
        DressOkButton(ButtonKind.Primary, "GENERIC_OK");
    }

    public void WarnOfLoss(string actionTextId) => DressOkButton(ButtonKind.Danger, actionTextId);

    private void DressOkButton(ButtonKind kind, string textId)
    {
        _okButton.SetKind(kind);
        _okButton.Label!.Localized().SetTextId(textId);
    }
}
