/*
 * Builds the shared message layout for the generic modal, starting with the news icon.
 */
namespace Tilewind.Ui.Modals.Messages;

[Template("GenericModal")]
internal static class GenericModalTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        MessageTemplate.Build<GenericModalViewPresenter>(ui, GenericModalViewPresenter.NewsIcon);
}
