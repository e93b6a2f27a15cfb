using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Ui.Modals.Messages;

/// <summary>Builds the modals that show a message.</summary>
internal static class MessageTemplate
{
    public static readonly Vector2 PanelSize = new(960, 900);

    /// <param name="icon">Tells what kind of message this is.</param>
    public static SceneObject Build<TView>(UiBuilder ui, string icon)
        where TView : MessageViewPresenter, new() =>
        ui.Modal<TView>("", PanelSize, (view, panel) =>
        {
            view._icon = AddPicture(ui, panel, icon);
            view._title = ui.Ribbon(panel, "");
            view._message = ui.Paragraph(panel, "Message", "", TextStyle.Lead, new(800, 190), new(0, -98));
            view._okButton = ui.MainButton(panel, "OkButton", "GENERIC_OK", 560, new(0, -290));
            view._buttonSwitcher = panel.Add<GenericStatusButtonSwitcher>(switcher => switcher.Bind(
                view._okButton.SceneObject, GenericStatusButtonTypes.ButtonTypeOk | GenericStatusButtonTypes.ButtonTypeOkOnly));
        });

    /// <summary>The guide beside an icon that tells what kind of message this is. Returns the icon.</summary>
    public static UiImage AddPicture(UiBuilder ui, SceneObject panel, string icon)
    {
        SceneObject window = ui.SunnyWindow(panel, new(832, 320), new(0, 184));
        ui.Icon(window, "Guide", "guide", 270, new(-124, -18));
        return ui.Floating(window, "Icon", icon, 180, new(128, 6));
    }
}
