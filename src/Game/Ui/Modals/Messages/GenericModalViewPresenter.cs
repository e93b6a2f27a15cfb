namespace Tilewind.Ui.Modals.Messages;

public sealed class GenericModalViewPresenter : MessageViewPresenter, IGenericModalViewPresenter
{
    public override void SetupView(string? title, string? message, GenericStatusButtonTypes buttonTypes)
    {
        base.SetupView(title, message, buttonTypes);
        CloseButton?.SceneObject.SetActive(!buttonTypes.HasFlag(GenericStatusButtonTypes.ButtonTypeOkOnly));
    }
}
