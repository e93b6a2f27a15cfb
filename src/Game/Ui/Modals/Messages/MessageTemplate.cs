using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Ui.Modals.Messages;

/// <summary>What the modals with a message look like.</summary>
internal static class MessageTemplate
{
    public static SceneObject Build<TView>(UiBuilder ui)
        where TView : MessageViewPresenter, new() =>
        ui.Modal<TView>("", new(900, 860), (view, panel) =>
        {
            ui.Icon(panel, "Icon", "info", 200, new(0, 270));
            view._title = ui.Paragraph(panel, "Title", "", TextStyle.Heading with { Size = 52 }, new(700, 130), new(0, 100));
            view._message = ui.Paragraph(panel, "Message", "", TextStyle.Lead, new(760, 200), new(0, -80));
            view._okButton = ui.MainButton(panel, "OkButton", "GENERIC_OK", 400, new(0, -290));
            view._buttonSwitcher = panel.Add<GenericStatusButtonSwitcher>(switcher => switcher.Bind(
                view._okButton.SceneObject, GenericStatusButtonTypes.ButtonTypeOk | GenericStatusButtonTypes.ButtonTypeOkOnly));
        });
}
