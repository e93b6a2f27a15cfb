/*
 * Builds the common message modal with the offline icon as its picture.
 */
namespace Tilewind.Ui.Modals.Messages;

[Template("NoConnectionModal")]
internal static class NoConnectionModalTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        MessageTemplate.Build<NoConnectionModalViewPresenter>(ui, GenericModalViewPresenter.OfflineIcon);
}
