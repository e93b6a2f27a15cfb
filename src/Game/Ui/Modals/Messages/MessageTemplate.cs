using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Ui.Modals.Messages;

/// <summary>Builds the modals that show a message.</summary>
internal static class MessageTemplate
{
    public static readonly Vector2 PanelSize = new(960, 900);

    public static SceneObject Build<TView>(UiBuilder ui)
        where TView : MessageViewPresenter, new() =>
        ui.Modal<TView>("", PanelSize, (view, panel) =>
        {
            AddPicture(ui, panel, "info");
            view._title = ui.Ribbon(panel, "");
            view._message = ui.Paragraph(panel, "Message", "", TextStyle.Lead, new(800, 220), new(0, -82));
            view._okButton = ui.MainButton(panel, "OkButton", "GENERIC_OK", 560, new(0, -290));
            view._buttonSwitcher = panel.Add<GenericStatusButtonSwitcher>(switcher => switcher.Bind(
                view._okButton.SceneObject, GenericStatusButtonTypes.ButtonTypeOk | GenericStatusButtonTypes.ButtonTypeOkOnly));
        });

    /// <summary>The guide beside an icon that tells what kind of message this is.</summary>
    public static void AddPicture(UiBuilder ui, SceneObject panel, string icon)
    {
        SceneObject picture = ui.Recess(panel, "Picture", new(832, 290), new(0, 190)).SceneObject;
        ui.Icon(picture, "Guide", "guide", 250, new(-64, 0));
        ui.Icon(picture, "Icon", icon, 140, new(130, 44));
    }
}
