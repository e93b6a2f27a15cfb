using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Modals.Messages;

[Template("ConfirmationModal")]
internal static class ConfirmationModalTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<ConfirmationModalViewPresenter>("GENERIC_OK", new(920, 800), (view, panel) =>
        {
            view._title = LookModals.TitleOf(panel);
            ui.Icon(panel, "Picture", "quiz", 180, new(0, 200));
            view._message = ui.Paragraph(panel, "Message", "", TextStyle.Lead, new(770, 220), new(0, -20))
                .SceneObject.Add<LocalizedTextPro>();
            var size = new Vector2(380, 140);
            LookButton reject = ui.Button(panel, "RejectButton", "GENERIC_OK", size, new(-204, -250), ButtonKind.Secondary);
            LookButton confirm = ui.Button(panel, "ConfirmButton", "GENERIC_OK", size, new(204, -250));
            (view._rejectButton, view._rejectButtonText) = (reject, reject.Label!.SceneObject.Get<LocalizedTextPro>()!);
            (view._confirmButton, view._confirmButtonText) = (confirm, confirm.Label!.SceneObject.Get<LocalizedTextPro>()!);
        });
}
