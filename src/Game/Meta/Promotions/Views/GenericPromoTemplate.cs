using Tilewind.Ui.Look;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>The frame of the promotions' modals. Its own close control is the area around them.</summary>
[Template("GenericPromoModal")]
internal static class GenericPromoTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        UiImage dimmer = ui.Dimmer(root);
        SceneObject content = ui.Object(root, "Content");
        root.Add<GenericPromoViewPresenter>(view =>
        {
            // Inside the group, which is deaf while the modal opens: a double tap must not close what it has opened.
            view.CloseButton = ui.TouchArea(content).SceneObject.Add<UiButton>();
            view._modalPrefabRoot = content.Transform;
            view._loadingHolder = ui.Icon(root, "Loading", "pinwheel", 160).SceneObject;
            view._loadingHolder.Add<TurningWheel>();
        });
        root.Add<ModalMotion>(motion => (motion._dimmer, motion._panel) = (dimmer, content.Add<UiGroup>()));
        return root;
    }
}
