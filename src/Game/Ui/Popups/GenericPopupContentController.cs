/*
 * Holds a popup's message label and the anchor for its buttons; Create makes it without a parent,
 * and GenericPopupController.setContentHolder puts it into a window.
 */
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Popups;

/// <summary>The text of a simple popup, and the place for its buttons.</summary>
public sealed class GenericPopupContentController : QzvComponent
{
    public const string TemplateName = "GenericPopupContent_P";

    [Authored]
    internal LocalizedText? contentText;

    [Authored]
    internal Transform buttonsAnchor = null!;

    public static GenericPopupContentController Create() =>
        PopupFactory.Create<GenericPopupContentController>(TemplateName, null);

    public void setContentText(string textId, params object[] args)
    {
        // Without a live label only an error is logged, and the caller carries on.
        if (contentText.IsAlive())
            contentText.SetTextId(textId, args);
        else
            EngineLog.Error($"refference didn't set: [LocalizedText.contentText] in {GetType().Name}", this);
    }
}
